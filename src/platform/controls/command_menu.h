// A drop-down list whose first entry is its resting state. Choosing another from the open list runs its
// command, the same one again too; then the menu rests again, unless the command asks it to stay. Space,
// Enter and the arrow keys open the list; the closed menu runs nothing.
#pragma once

#include <QComboBox>
#include <functional>
#include <type_traits>
#include <vector>

class CommandMenu : public QComboBox {
    Q_OBJECT

public:
    enum class After { Rest, Stay };

    explicit CommandMenu(const char *name, const QString &resting_text = "select...",
                         QWidget *parent = nullptr);

    // A command returns nothing, or After. An entry without a command only shows its text.
    template <class Handler>
    void add_command(const QString &text, Handler command)
    {
        if constexpr (std::is_same_v<std::invoke_result_t<Handler &>, After>)
            add_entry(text, command);
        else
            add_entry(text, [command]() mutable {
                command();
                return After::Rest;
            });
    }
    // Some menus rest on an entry that is a command itself, such as "set filter...".
    void set_resting_command(std::function<void()> command);
    void add_text(const QString &text) { add_entry(text, {}); }
    void clear_entries(int from = 1); // the resting entry always stays
    void set_command_enabled(int entry, bool enabled);
    bool is_command_enabled(int entry) const;

    void rest(); // shows the first entry; runs nothing

    // As the user's choice from the open list.
    void choose(int entry);

protected:
    void keyPressEvent(QKeyEvent *event) override;

private:
    using Command = std::function<After()>;
    void add_entry(const QString &text, Command command);
    void run(const Command &command);
    std::vector<Command> commands_; // beside the entries
};
