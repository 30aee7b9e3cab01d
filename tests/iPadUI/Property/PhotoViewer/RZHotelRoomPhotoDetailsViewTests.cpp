/*
 * Shows a room in the photo viewer's details, first with few rooms left and then with many.
 */
#include "iPadUI/Property/PhotoViewer/RZHotelRoomPhotoDetailsView.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

TEST(RZHotelRoomPhotoDetailsViewTests, ShowsNumberOfRoomsOnlyIfFewAreLeft)
{
    Driver driver;
    const auto view = std::make_shared<RZHotelRoomPhotoDetailsView>();
    view->setFrame({0, 0, 375, 100});
    driver.open(view);
    RZRoomBlock room;
    room.name = "Double Room – non-refundable";
    for (const size_t left : {3, 10}) {
        // The number of prices stands for the number of rooms left: 3 gives "3 rooms left", while
        // 10 is not below 6 and shows no number.
        room.incrementalPrice.resize(left);
        view->setRoom(&room);
        driver.settle();
        EXPECT_TRUE(driver.sees(room.name));
        EXPECT_EQ(driver.sees(QString("%1 rooms left").arg(left)), left < 6) << left;
    }
}
