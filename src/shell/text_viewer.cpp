/*
 * Shows lines of text in a modal, read-only window, from which they can be printed or saved. Files
 * are read and split into lines first, while lists and reports arrive as lines; both end in the
 * same dialog. It keeps its own copy of the lines, and printing and saving work from that copy,
 * not from the text on the screen.
 */
#include "shell/text_viewer.h"

#include "core/program.h"
#include "core/text.h"
#include "platform/controls/geometry.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "shell/dialog.h"
#include "shell/notices.h"
#include "shell/print_lines.h"

#include <QBoxLayout>
#include <QPlainTextEdit>

namespace {

class TextViewer : public Dialog {
public:
    TextViewer(QWidget *caller, const TextLines &lines, const QString &caption, const QString &save_name);

private:
    void print(QPageLayout::Orientation orientation) { print_lines({}, lines_, orientation); }
    void set_text_option();
    void save_to_file();

    const TextLines lines_;
    QString save_name_;
    QPlainTextEdit *text_;
};

TextViewer::TextViewer(QWidget *caller, const TextLines &lines, const QString &caption,
                       const QString &save_name)
    : Dialog("notepad2", caption, caller),
      lines_(lines),
      save_name_(save_name),
      text_(new QPlainTextEdit(this))
{
    text_->setObjectName("text");
    text_->setReadOnly(true);
    // Comes after setReadOnly(), which sets these flags itself and could leave out selecting by
    // keyboard.
    text_->setTextInteractionFlags(Qt::TextSelectableByMouse | Qt::TextSelectableByKeyboard);
    text_->setLineWrapMode(QPlainTextEdit::NoWrap);
    set_text_option();
    text_->setPlainText(lines.texts.join('\n'));

    auto *content = new QVBoxLayout;
    content->addWidget(text_);
    lay_out(content,
            {make_button("print_landscape", "print(l)", this, [this] { print(QPageLayout::Landscape); }),
             make_button("print_portrait", "print(p)", this, [this] { print(QPageLayout::Portrait); }),
             make_button("save", "save to file", this, [this] { save_to_file(); }),
             make_main_button("close", "close", this, [this] { close(); })});
    resize(680, 480);
}

void TextViewer::set_text_option()
{
    const double unit = dialog_unit(text_->font());
    QList<QTextOption::Tab> tabs;
    for (const int stop : lines_.tab_stops)
        tabs.append({stop * unit, QTextOption::LeftTab});
    // A single stop repeats: 40 gives 40, 80 and 120 units. With several stops, or none, tabs
    // beyond the last one fall on multiples of 32 units.
    const bool repeats = tabs.size() == 1;
    text_->setTabStopDistance(repeats ? tabs[0].position : 32 * unit);
    QTextOption option = text_->document()->defaultTextOption();
    option.setTabs(tabs);
    option.setTextDirection(Qt::LeftToRight); // as lists are, whatever letters a line begins with
    text_->document()->setDefaultTextOption(option);
}

void TextViewer::save_to_file()
{
    const auto write = [this](const QString &path) { return listbox_to_file(lines_.texts, path); };
    if (const auto path = save_file(this, {"save text as..", {"txt"}, save_name_, {}}, write))
        notify_file_saved(this, *path);
}

} // namespace

void view_file(QWidget *caller, const QString &path, const QString &caption, const QString &save_name)
{
    std::optional<QString> text = read_text(path);
    if (!text)
        return show_message(path + " not found");
    // The last line's end would add an empty line: "a", "b" and a final line end would split into
    // three.
    if (text->endsWith("\r\n"))
        text->chop(2);
    TextViewer(caller, text->split("\r\n"), caption, save_name).exec();
}

void view_lines(QWidget *caller, TextLines lines, const QString &caption, const QString &save_name,
                const QString &heading)
{
    if (!is_blank(heading)) {
        lines.texts = QStringList{heading, ""} + lines.texts;
        lines.group_headings = QStringList{"", ""} + lines.group_headings;
    }
    TextViewer(caller, lines, caption, save_name).exec();
}

void show_lines_on_right_click(LineList *list, std::function<ListTexts()> texts)
{
    on(list, &LineList::right_clicked, list, [list, texts] {
        // Read at each click, so a change of the setting counts at once without connecting again.
        if (!program().config.on("app.screenscrape"))
            return;
        const ListTexts shown = texts();
        view_lines(list->window(), TextLines(*list), shown.caption, shown.save_name, shown.heading);
    });
}
