/*
 * Hands out the Program that registered itself last; one must exist.
 */
#include "core/program.h"

Program &program()
{
    return *Program::running_;
}
