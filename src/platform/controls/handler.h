// The one place where event handlers are called: what escapes from one becomes one message, and the program
// goes on.
#pragma once

#include <QObject>
#include <functional>
#include <type_traits>

// Runs a handler. Anything it throws is shown as a message.
void run_handler(const std::function<void()> &handler);

// How many handlers are at work right now, one within the other. None: nothing would be pulled from beneath a
// command that lets events run.
int running_handlers();

// Connects a signal to a handler, which may take fewer arguments than the signal has.
template <class Sender, class Signal, class Handler>
QMetaObject::Connection on(Sender *sender, Signal signal, QObject *context, Handler handler)
{
    return QObject::connect(sender, signal, context, [handler](auto... arguments) mutable -> void {
        if constexpr (std::is_invocable_v<Handler, decltype(arguments)...>)
            run_handler([&] { handler(arguments...); });
        else
            run_handler([&] { handler(); });
    });
}
