#pragma once

#include <QAccessible>
#include <QString>

#include <memory>
#include <stdexcept>
#include <vector>

class UIView;

// Matches views by name ("Search"), by role (QAccessible::CheckBox), or both (button("Search")). If no name matches
// exactly, substring matches are returned.
class ViewQuery
{
public:
    ViewQuery(const char *name) : name_(QString::fromUtf8(name)) {}
    ViewQuery(const QString &name) : name_(name) {}
    ViewQuery(QAccessible::Role role, const QString &name = {}) : name_(name), role_(role) {}
    // Matches by accessibility identifier.
    static ViewQuery identified(const QString &identifier);

    // Searches the given view trees, in reading order.
    std::vector<std::shared_ptr<UIView>> findIn(const std::vector<UIView *> &views) const;
    QString description() const;

private:
    QString name_;
    QString identifier_;
    QAccessible::Role role_ = QAccessible::NoRole;
};

// Aborts the test with this message.
[[noreturn]] inline void fail(const QString &what)
{
    throw std::runtime_error(what.toStdString());
}

inline ViewQuery button(const QString &name)
{
    return {QAccessible::PushButton, name};
}
inline ViewQuery field(const QString &name = {})
{
    return {QAccessible::EditableText, name};
}
inline ViewQuery heading(const QString &name)
{
    return {QAccessible::Heading, name};
}
