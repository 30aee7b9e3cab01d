#pragma once

#include <QString>

#include <ostream>

// Prints strings in GoogleTest failure messages.
inline void PrintTo(const QString &text, std::ostream *out)
{
    *out << '"' << text.toStdString() << '"';
}
