#pragma once

#include "servers/World/World.h"
#include "servers/World/WorldProperty.h"

#include <gtest/gtest.h>

// The ID of some property of the stand-in world; see WorldFacility.
inline qint64 propertyWithFacility(World &world, int facility)
{
    for (const AtlasPlace &place : world.atlas().cities()) {
        for (const WorldProperty &property : world.city(place).properties()) {
            if (property.has(facility))
                return property.id;
        }
    }
    ADD_FAILURE() << "no property has facility " << facility;
    return 0;
}
