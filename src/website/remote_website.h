// What the program knows of the published website.
#pragma once

#include "core/program.h"
#include "platform/ftp.h"

// The files of the default account's website, as last listed.
QStringList remote_website(Program &program);

// Those that the program writes. Others are the director's own, and never deleted.
QStringList own_pages(const QStringList &files);

// False: the server didn't answer, and what was known stays.
bool list_again(Program &program, FtpSession &session);
