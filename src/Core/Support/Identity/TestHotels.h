#pragma once

#include <QtGlobal>

#include <span>

// A property that exists only for trying out reservations. The server returns it when a request asks for test data.
struct TestHotel
{
    const char *shortName;
    qint64 id;
};

std::span<const TestHotel> testHotels();
bool isATestHotel(qint64 id);
qint64 randomTestHotelID();
