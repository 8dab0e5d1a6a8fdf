/*
 * Gives the shell a function that makes the documents page under a given parent.
 */
#include "documents/register.h"

#include "documents/idocuments.h"

void register_documents(Shell &shell)
{
    shell.add_feature(Feature::Documents, [](QWidget *parent) { return new IDocuments(parent); });
}
