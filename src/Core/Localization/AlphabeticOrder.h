#pragma once

#include <QStringList>

#include <vector>

// Sorting as the application's language does it.

QStringList sortedAlphabetically(const QStringList &names);

struct AlphabeticSection
{
    QString title;
    QStringList names;
};
// One sorted section for each letter of the language's index that has names.
std::vector<AlphabeticSection> alphabeticSections(const QStringList &names);
