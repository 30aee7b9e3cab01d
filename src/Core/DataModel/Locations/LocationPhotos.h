#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"
#include "Platform/Foundation/Cancellable.h"

#include <QStringList>

#include <functional>
#include <memory>

// Delivers a place's photo URLs on the main thread; empty if there are none or the request fails. A cancelled request
// never completes.
std::shared_ptr<Cancellable> requestURLImage(const UfiWithType &place,
                                             std::function<void(const QStringList &)> completion);
