#include "Core/Support/Identity/TestHotels.h"

#include <QRandomGenerator>

#include <algorithm>

std::span<const TestHotel> testHotels()
{
    static constexpr TestHotel hotels[] = {{"testhotel1", 4096000}, {"testhotel2", 8192000}};
    return hotels;
}

bool isATestHotel(qint64 id)
{
    return std::ranges::find(testHotels(), id, &TestHotel::id) != testHotels().end();
}

qint64 randomTestHotelID()
{
    return testHotels()[QRandomGenerator::global()->bounded(int(testHotels().size()))].id;
}
