/*
 * Shows a window with an event form and hands each event that passes the form's checks to the
 * caller. The window stays open after a save, so that events can follow one another until it is
 * closed. Its buttons capture local variables by reference, which holds because exec() does not
 * return before the window is done.
 */
#include "events/addnew_event.h"

#include "events/event_form.h"
#include "platform/controls/make.h"
#include "shell/dialog.h"

#include <QVBoxLayout>

void add_new_events(QWidget *caller, const std::function<void(const Event &)> &add)
{
    Dialog window("addnew_event", "add new event", caller);
    auto *form = new EventForm(EventForm::Use::NewEvent, &window);
    auto *content = new QVBoxLayout;
    content->addWidget(form);
    window.lay_out(content, {make_main_button("Command11", "save", &window,
                                              [&] {
                                                  // If the checks fail nothing is added and the focus
                                                  // is left alone. A successful save does not clear
                                                  // the form here; that is left to the clear button.
                                                  if (const auto event = form->checked_event()) {
                                                      add(*event);
                                                      form->focus_name();
                                                  }
                                              }),
                             make_button("Command10", "clear", &window,
                                         [&] {
                                             form->clear();
                                             form->focus_name();
                                         }),
                             make_button("Command1", "close", &window, [&] { window.close(); })});
    window.exec();
}
