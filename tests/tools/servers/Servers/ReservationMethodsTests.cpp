#include "servers/Methods/Reservations/Reservations.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

namespace {

class ReservationMethodsTests : public MethodsUnderTest
{
protected:
    static QVariantMap argumentsForFirstRoom(const StoredRecord &reservation)
    {
        return {{"bn", reservation.key},
                {"pincode", reservation.values["pincode"]},
                {"rres_id", roomReservationID(reservation, 0)}};
    }
};

} // namespace

TEST_F(ReservationMethodsTests, EarlierChangeIsNoNewsOfACancelledStay)
{
    const WorldProperty &property = world().city(world().atlas().cities().front()).properties().front();
    const StoredRecord reservation = Reservations(world()).add(0, property, {{"rooms", 2}});
    QVariantMap arguments = argumentsForFirstRoom(reservation);
    arguments.insert("modification_content_injection", 1);
    const auto announcesChange = [&] {
        const QVariantMap response = call("resvanas.getMyResvana", arguments).toList().value(0).toMap();
        return response.contains("modification_content_injection");
    };
    call("mobile.cancelRoom", arguments);
    EXPECT_TRUE(announcesChange());
    call("mobile.cancelResvana", arguments);
    EXPECT_FALSE(announcesChange());
}
