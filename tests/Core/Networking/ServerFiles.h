#pragma once

#include "Support/WaitFor.h"
#include "servers/Methods/ServerMethods.h"

#include <gtest/gtest.h>

// The stand-in servers make these files when they are first requested. On a busy machine that can take longer than the
// application waits for a response, so tests that download them let the servers make them first.

inline void makeServerFile(World &world, const QString &path)
{
    bool isMade = false;
    serverFile(path.section('/', 0, 0))({.path = '/' + path, .query = {}, .headers = {}, .body = {}}, world,
                                        [&](const ServerReply &reply) {
                                            EXPECT_EQ(reply.status, 200) << qPrintable(path);
                                            isMade = true;
                                        });
    constexpr int tenMinutes = 600'000;
    EXPECT_TRUE(waitFor([&] { return isMade; }, tenMinutes)) << qPrintable(path);
}

inline void makeGuideFiles(World &world, qint64 city)
{
    for (const char *file : {"iphone.zip", "map.mbtiles", "map.json.zip"})
        makeServerFile(world, QString("guides/%1/%2").arg(city).arg(file));
}

inline void makeOfflineMap(World &world, qint64 hotelID)
{
    for (const char *type : {"mbtiles", "json.zip"})
        makeServerFile(world, QString("wayfinder/%1.%2").arg(hotelID).arg(type));
}
