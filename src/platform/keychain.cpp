/*
 * Runs each keychain job to its end before returning, although such jobs report back later: run
 * starts one and stays in a local event loop until it has finished.
 */
#include "platform/keychain.h"

#include <QEventLoop>
#include <qt6keychain/keychain.h>

namespace {

const QString service = "Vellomark";

bool run(QKeychain::Job &job, const QString &name)
{
    // The job lives on the caller's stack and is still asked for its error and text after it has
    // finished.
    job.setAutoDelete(false);
    job.setKey(name);
    QEventLoop loop;
    QObject::connect(&job, &QKeychain::Job::finished, &loop, &QEventLoop::quit);
    job.start();
    loop.exec(QEventLoop::ExcludeUserInputEvents);
    return job.error() == QKeychain::NoError;
}

} // namespace

bool Keychain::store(const QString &name, const QString &secret)
{
    QKeychain::WritePasswordJob job(service);
    job.setTextData(secret);
    return run(job, name);
}

std::optional<QString> Keychain::read(const QString &name)
{
    QKeychain::ReadPasswordJob job(service);
    if (!run(job, name))
        return {};
    return job.textData();
}

void Keychain::remove(const QString &name)
{
    QKeychain::DeletePasswordJob job(service);
    run(job, name);
}
