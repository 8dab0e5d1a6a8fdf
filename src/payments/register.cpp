/*
 * Registers with the shell how the payments page is made.
 */
#include "payments/register.h"

#include "payments/payments.h"

void register_payments(Shell &shell)
{
    shell.add_feature(Feature::Payments, [](QWidget *parent) { return new Payments(parent); });
}
