#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QStringList>

#include <functional>
#include <memory>

// The "json" argument of mobile.getPhotos.
QString photosPayload(const UfiWithType &place);

// Delivers a place's photo URLs on the main thread; empty if there are none or the request fails. A cancelled request
// never completes.
RequestHandle requestURLImage(const UfiWithType &place, std::function<void(const QStringList &)> completion);
