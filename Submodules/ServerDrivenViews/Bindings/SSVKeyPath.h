#pragma once

#include <optional>
#include <string>
#include <vector>

#include <QVariant>

class SSVBindingsDictionary;

// A path from a bound name through fields and maps, such as "hotel.city.name". "@count" is the size of a list or map,
// "length" that of a text, and a number after a view is the subview with that tag.
//
// Paths come from downloaded layouts, so unknown keys and secret fields read as null.
class SSVKeyPath
{
public:
    static std::optional<SSVKeyPath> parse(const QString &text);

    QVariant valueIn(const SSVBindingsDictionary &objects) const { return valueIn(objects, keys_.size()); }
    // The value after the bound name and the first `keyCount` keys.
    QVariant valueIn(const SSVBindingsDictionary &objects, size_t keyCount) const;
    // The keys that follow the bound name.
    const std::vector<std::string> &keys() const { return keys_; }

private:
    QString name_;
    std::vector<std::string> keys_;
};
