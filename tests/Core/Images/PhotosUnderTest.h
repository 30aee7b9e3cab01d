#pragma once

#include "Core/Images/URLImage.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Storage/URLCache.h"
#include "servers/World/WorldPhoto.h"

// Photos of properties that no other test has loaded.
class PhotosUnderTest : public ServersUnderTest
{
protected:
    PhotosUnderTest() { URLCache::sharedCache().flush(); }

    static std::shared_ptr<URLImage> nextPhoto()
    {
        static size_t next = 0;
        World &world = servers().world();
        const auto &properties = world.city(*world.atlas().matching("vienna", 1).at(0)).byPopularity();
        const qint64 photo = WorldPhoto::of(*properties[next++]).front().id;
        return std::make_shared<URLImage>(
            ServerURLFunctions::staticAssetURL(QString("/images/hotel/100x80/%1.jpg").arg(photo)));
    }
};
