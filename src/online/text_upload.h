// Long texts go to the online service in numbered batches, which it puts together again.
#pragma once

#include "online/default_account.h"

// For the default account. The parameters are the command's own without those of a batch. Ends at the first
// batch that is refused and answers what the director is told; empty: the service has the whole text.
QString upload_text(Program &program, const QString &command, const Parameters &parameters,
                    const QString &text, const Status &status = {});

// What the director is told behind "ok" of characters that didn't arrive as typed: those that the upload
// leaves out, and those that the service has no place for. Empty: there are none.
QString lost_characters(const QString &typed, const QString &left_out = {});
