/*
 * Walks a window's layouts depth first into one list of controls, links neighbours in it for Tab,
 * then gives the focus to the first usable one if none has it. The two controls_of() call each
 * other, one for a widget and one for a layout, so the layouts must be filled before.
 */
#include "platform/controls/tab_order.h"

#include <QLayout>
#include <QScrollArea>
#include <QTabBar>
#include <QTabWidget>

namespace {

using Controls = QList<QWidget *>;

Controls controls_of(QLayout *layout);

Controls controls_of(QWidget *widget)
{
    // A widget with a layout stands for its contents and isn't in the list itself.
    if (widget->layout())
        return controls_of(widget->layout());
    if (auto *tabs = qobject_cast<QTabWidget *>(widget)) {
        // Else Tab would come to it behind its pages, too, and go back to the bar from there.
        tabs->setFocusProxy(nullptr);
        tabs->setFocusPolicy(Qt::NoFocus);
        Controls controls{tabs->tabBar()};
        for (int page = 0; page < tabs->count(); ++page)
            controls += controls_of(tabs->widget(page));
        return controls;
    }
    Controls controls;
    if (widget->focusPolicy() != Qt::NoFocus)
        controls += widget;
    if (const auto *scrolling = qobject_cast<QScrollArea *>(widget); scrolling && scrolling->widget())
        controls += controls_of(scrolling->widget());
    return controls;
}

Controls controls_of(QLayout *layout)
{
    Controls controls;
    // Spacers are neither widget nor layout and add nothing.
    for (int at = 0; at < layout->count(); ++at) {
        QLayoutItem *item = layout->itemAt(at);
        if (item->widget())
            controls += controls_of(item->widget());
        else if (item->layout())
            controls += controls_of(item->layout());
    }
    return controls;
}

} // namespace

void set_tab_order(QWidget *window)
{
    const Controls controls = controls_of(window);
    for (int at = 1; at < controls.size(); ++at)
        QWidget::setTabOrder(controls[at - 1], controls[at]);
    // isVisibleTo() can hold before the window is shown, yet fails for controls on a tab page that
    // isn't in front.
    const auto first = std::find_if(controls.begin(), controls.end(), [window](const QWidget *control) {
        return control->isEnabled() && control->isVisibleTo(window);
    });
    if (!window->focusWidget() && first != controls.end())
        (*first)->setFocus();
}
