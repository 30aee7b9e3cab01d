#pragma once

#include <QString>

// The text with ordinary spaces and without direction marks.
inline QString plain(QString text)
{
    return text.remove(QChar(0x200e)).remove(QChar(0x200f)).replace(QChar(0xa0), ' ').replace(QChar(0x202f), ' ');
}
