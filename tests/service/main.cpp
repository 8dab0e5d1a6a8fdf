// The stand-in for the online entry service, to be tried by hand: its address is typed in as an account's
// server.
#include "service/service.h"

#include <QCoreApplication>
#include <cstdio>

int main(int argc, char **argv)
{
    const QCoreApplication application(argc, argv);
    const QStringList arguments = QCoreApplication::arguments();
    if (arguments.size() != 2 && arguments.size() != 3) {
        std::fputs("vellomark_service PORT [FILE.vm5]\n", stderr);
        return 2;
    }
    try {
        const stand_in::Service service(arguments[1].toInt(), arguments.value(2));
        std::printf("%s, and /refuse /batch /page /empty /cut /slow behind it\n",
                    qPrintable(service.address()));
        std::fflush(stdout);
        return QCoreApplication::exec();
    } catch (const std::exception &error) {
        std::fprintf(stderr, "vellomark_service: %s\n", error.what());
        return 1;
    }
}
