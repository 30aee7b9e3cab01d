/*
 * Replaces the ID with a new random one when the selection changes or none is held.
 */
#include "Core/Reserving/ResvanaRequestID.h"

#include <QUuid>

const QString &ResvanaRequestID::forSelection(const StaySelection &selection)
{
    // The exchange comes first, so the new selection is remembered even when the ID is empty.
    if (std::exchange(selection_, selection) != selection || id_.isEmpty())
        id_ = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
    return id_;
}
