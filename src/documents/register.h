// The page of documents.
#pragma once

#include "shell/shell.h"

void register_documents(Shell &shell);
