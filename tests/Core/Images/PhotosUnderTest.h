/*
 * Hands out image URLs for the properties of Vienna in order of popularity, with the position kept
 * in the fixture.
 */
#pragma once

#include "Core/Images/URLImage.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Storage/URLCache.h"
#include "servers/World/WorldPhoto.h"

// Provides a different photo on each call.
class PhotosUnderTest : public ServersUnderTest
{
protected:
    std::shared_ptr<URLImage> nextPhoto()
    {
        World &world = servers().world();
        const auto &properties = world.city(*world.atlas().matching("vienna", 1).at(0)).byPopularity();
        // The position moves on with each call, so a test can take no more photos than the city
        // has properties.
        const qint64 photo = WorldPhoto::of(*properties[next_++]).front().id;
        return std::make_shared<URLImage>(
            ServerURLFunctions::staticAssetURL(QString("/images/hotel/100x80/%1.jpg").arg(photo)));
    }

private:
    size_t next_ = 0;
};
