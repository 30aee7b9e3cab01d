#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"
#include "Platform/Foundation/Cancellable.h"

#include <QStringList>

#include <functional>
#include <memory>

// The addresses of a place's photos, delivered on the main thread; none when the server has or gives none. Nothing is
// delivered once the call has been cancelled.
std::shared_ptr<Cancellable> requestURLImage(const UfiWithType &place,
                                             std::function<void(const QStringList &)> completion);
