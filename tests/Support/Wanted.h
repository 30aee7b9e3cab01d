#pragma once

#include <QAccessible>
#include <QString>

#include <memory>
#include <stdexcept>
#include <vector>

class UIView;

// What a test looks for on a screen: by name ("Search"), by kind (QAccessible::CheckBox), or both (button("Search")).
// Where nothing has that whole name, whatever has it as a part of its name is found.
class Wanted
{
public:
    Wanted(const char *name) : name_(QString::fromUtf8(name)) {}
    Wanted(const QString &name) : name_(name) {}
    Wanted(QAccessible::Role role, const QString &name = {}) : name_(name), role_(role) {}
    // By the identifier that views have for tests alone.
    static Wanted identified(const QString &identifier);

    // In what the given views hold, in the order in which it is read.
    std::vector<std::shared_ptr<UIView>> findIn(const std::vector<UIView *> &views) const;
    QString description() const;

private:
    QString name_;
    QString identifier_;
    QAccessible::Role role_ = QAccessible::NoRole;
};

// Ends the test with these words.
[[noreturn]] inline void fail(const QString &what)
{
    throw std::runtime_error(what.toStdString());
}

inline Wanted button(const QString &name)
{
    return {QAccessible::PushButton, name};
}
inline Wanted field(const QString &name = {})
{
    return {QAccessible::EditableText, name};
}
inline Wanted heading(const QString &name)
{
    return {QAccessible::Heading, name};
}
