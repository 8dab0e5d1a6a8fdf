#include "online/default_account.h"

#include "core/requests.h"

ServiceAnswer ask_for_default_account(Program &program, const QString &command, const Parameters &parameters,
                                      const Status &status)
{
    if (const QString missing = missing_account_setting(program.config, program.init_db); !missing.isEmpty())
        return {missing, {}};
    const ServiceRequest request{default_service_account(program), command, parameters};
    ServiceAnswer answer = ask_service(program, request, bytes_downloaded(status));
    if (status)
        status("");
    return answer;
}

Progress bytes_downloaded(const Status &status)
{
    if (!status)
        return {};
    return [status](qint64 bytes) { status(QString::number(bytes) + " bytes downloaded"); };
}
