/*
 * Stores headers as a list of fields searched without regard to case. Both add() and fromMap() go
 * through set(), which cleans the value and keeps a single field per name.
 */
#include "Platform/URLLoading/HTTPHeaders.h"

#include <algorithm>

namespace {

// The predicate holds only a view, so the name must outlive the search.
auto named(QStringView name)
{
    return [name](const HTTPHeaders::Field &field) { return name.compare(field.name, Qt::CaseInsensitive) == 0; };
}

// A line break in a value would inject another header.
QString onOneLine(QString value)
{
    return value.remove(u'\r').remove(u'\n').trimmed();
}

} // namespace

HTTPHeaders::HTTPHeaders(std::initializer_list<Field> fields)
{
    // add() joins repeated names instead of keeping two fields.
    for (const Field &field : fields)
        add(field.name, field.value);
}

QString HTTPHeaders::value(QStringView name) const
{
    const auto found = std::ranges::find_if(fields_, named(name));
    return found == fields_.end() ? QString() : found->value;
}

bool HTTPHeaders::contains(QStringView name) const
{
    return std::ranges::any_of(fields_, named(name));
}

void HTTPHeaders::set(const QString &name, const QString &value)
{
    // An existing field keeps its place and the spelling of its name.
    const auto found = std::ranges::find_if(fields_, named(name));
    if (found == fields_.end())
        fields_.push_back({name, onOneLine(value)});
    else
        found->value = onOneLine(value);
}

void HTTPHeaders::add(const QString &name, const QString &value)
{
    // "a" followed by "b" becomes "a, b"; an empty earlier value leaves no comma.
    const QString earlier = this->value(name);
    set(name, earlier.isEmpty() ? value : earlier + ", " + value);
}

void HTTPHeaders::remove(QStringView name)
{
    std::erase_if(fields_, named(name));
}

QVariantMap HTTPHeaders::toMap() const
{
    // The map sorts by name, so the order of the fields is lost.
    QVariantMap map;
    for (const Field &field : fields_)
        map.insert(field.name, field.value);
    return map;
}

HTTPHeaders HTTPHeaders::fromMap(const QVariantMap &map)
{
    HTTPHeaders headers;
    for (const auto &[name, field] : map.asKeyValueRange())
        headers.set(name, field.toString());
    return headers;
}
