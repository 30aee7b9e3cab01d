#pragma once

#include <QStringList>

#include <algorithm>
#include <functional>
#include <vector>

// Sorting as the application's language does it.

QStringList sortedAlphabetically(const QStringList &names);

template <class Item, class Name>
void sortAlphabetically(std::vector<Item> &items, Name name)
{
    QStringList names;
    for (const Item &item : items)
        names += std::invoke(name, item);
    names = sortedAlphabetically(names);
    std::ranges::stable_sort(items, {}, [&](const Item &item) { return names.indexOf(std::invoke(name, item)); });
}

struct AlphabeticSection
{
    QString title;
    QStringList names;
};
// One sorted section for each letter of the language's index that has names.
std::vector<AlphabeticSection> alphabeticSections(const QStringList &names);
