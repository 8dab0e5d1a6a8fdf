// What the program knows of the published website.
#pragma once

#include "core/program.h"
#include "platform/ftp.h"

// The files of the default account's website, as last listed.
QStringList remote_website(Program &program);

// False: the server didn't answer, and what was known stays.
bool list_again(Program &program, FtpSession &session);
