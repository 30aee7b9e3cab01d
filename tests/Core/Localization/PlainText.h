#pragma once

#include <QString>

// The text with ordinary spaces and without direction marks.
inline QString plain(QString text)
{
    return text.remove(QChar(0x200e)).remove(QChar(0x200f)).replace(QChar(0xa0), ' ').replace(QChar(0x202f), ' ');
}

// Some versions of ICU write "Mon 4 Jan", others "Mon, 4 Jan".
inline QString withoutCommas(QString text)
{
    return text.remove(u',');
}
