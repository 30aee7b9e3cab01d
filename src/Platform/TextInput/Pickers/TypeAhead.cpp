/*
 * Joins printable keys into one search text, and starts the pause that clears it with each.
 */
#include "Platform/TextInput/Pickers/TypeAhead.h"

#include "Platform/Foundation/Clock.h"

#include <QKeyEvent>

bool TypeAhead::append(const QKeyEvent &event)
{
    if (event.text().isEmpty() || !event.text().front().isPrint())
        return false;
    typed_ += event.text();
    pause_ = Clock::after(1, [this] { typed_.clear(); });
    return true;
}
