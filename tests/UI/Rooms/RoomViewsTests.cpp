/*
 * Exercises the texts, rows and recommendation cells that present a hotel's rooms. The text tests
 * build an offer, change its flags or policies and compare the resulting string. The cell tests
 * turn offers into a property, fill cells from it and lay them out on a page in the window, where
 * the driver looks for prices and taps buttons. Flags and switches are set before a text or cell
 * is made from them.
 */
#include "Core/DataModel/Loyalty/LoyaltySwitches.h"
#include "Core/Rooms/PropertyWithOffers.h"
#include "UI/Rooms/Labels/RZOccupancyWithChildrenView.h"
#include "UI/Rooms/Recommendations/RZGroupSearchRoomRecommendationCell.h"
#include "UI/Rooms/Row/RZRoomCell.h"
#include "UI/Rooms/Texts/RoomAttributedTexts.h"
#include "UI/ScreensUnderTest.h"

class RoomViewsTests : public ScreensUnderTest
{
protected:
    // Stacks the cells from top to bottom at the full window width. The window must already have
    // its final size, because the width is read here once.
    void openCells(const std::vector<std::shared_ptr<UITableViewCell>> &cells)
    {
        const auto page = std::make_shared<UIView>(driver.window()->bounds());
        page->setBackgroundColor(Qt::white);
        const double width = driver.window()->bounds().width();
        double y = 0;
        for (const auto &cell : cells) {
            // The zero height is no limit: the width is required, and the cell answers with the
            // height its content needs at that width.
            const QSizeF size = cell->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired);
            cell->setFrame({0, y, width, size.height()});
            page->addSubview(cell);
            y += size.height();
        }
        driver.open(page);
    }
};

TEST_F(RoomViewsTests, OccupancyCountsLargeGroups)
{
    const auto caption = [](int adults, int children) {
        RZOccupancyWithChildrenView view;
        view.setOccupancy(adults, children, false);
        // Writes each icon as P and drops the thin spaces between icons, so that the expected
        // captions show just icons, digits and the plus sign.
        return QString(view.text()).replace("ricon-occupancy", "P").remove(u'\u2006');
    };
    EXPECT_EQ(caption(2, 2), "PP+PP");
    // Three adults beside children shrink to one icon and a number, while two stay as icons.
    // Without children, even four adults are drawn one by one, as the later case shows.
    EXPECT_EQ(caption(3, 2), "P3+PP");
    EXPECT_EQ(caption(2, 4), "PP+P4");
    EXPECT_EQ(caption(4, 0), "PPPP");
    EXPECT_EQ(caption(40, 0), "P\uB108");
}

TEST_F(RoomViewsTests, ConditionsLeaveOutBreakfastWithoutPolicy)
{
    RZRoomBlock room = namedOffer("double", {100});
    // The flag alone adds no breakfast line. The line appears below once the meal plan policy
    // supplies its text.
    room.breakfastIncluded = true;
    EXPECT_EQ(RoomAttributedTexts(room).resvanaConditionsAndMealPlan().string(), "Non-refundable");

    room.refundable = true;
    room.addPolicy(HotelPolicy("POLICY_HOTEL_MEALPLAN", "Breakfast included"));
    EXPECT_EQ(RoomAttributedTexts(room).resvanaConditionsAndMealPlan().string(),
              "Free cancellation\nBreakfast included");
}

TEST_F(RoomViewsTests, NameLeavesOutTheTermsThatFollowIt)
{
    RZRoomBlock room = namedOffer("Double – non-refundable", {100});
    room.nameWithoutPolicies = "Double";
    EXPECT_EQ(RoomAttributedTexts(room).titleString().string(), "Double");

    room.hasSpecialConditions = true; // these are shown instead
    EXPECT_EQ(RoomAttributedTexts(room).titleString().string(), "Double – non-refundable");
}

TEST_F(RoomViewsTests, MealPlanWithIconFollowsTheLanguagesDirection)
{
    RZRoomBlock room = namedOffer("double", {100});
    room.breakfastIncluded = true;
    room.addPolicy(HotelPolicy("POLICY_HOTEL_MEALPLAN", "Breakfast included"));
    speak("he");
    const AttributedString text = RoomAttributedTexts(room).mealPlanPolicyWithIcon();
    ASSERT_FALSE(text.isEmpty());
    // A text without a paragraph style falls back to a default one, so the test fails on the
    // direction instead of reading an empty optional.
    const ParagraphStyle paragraph = text.attributesAt(0).paragraphStyle.value_or(ParagraphStyle());
    EXPECT_EQ(paragraph.baseWritingDirection, WritingDirection::RightToLeft);
}

TEST_F(RoomViewsTests, ShowsMembersThePriceForOthersOnlyWhereAvailable)
{
    RZRoomBlock suite = namedOffer("suite", {180});
    suite.isLumaroDeal = true;
    // The offer costs 180 for members and 200 for others, so €200 can be on the page only as the
    // comparison price.
    suite.noLumaroMinRate = 200;
    const auto hotel = chooseProperty(offers(suite));
    for (const bool isAvailable : {false, true}) {
        // Set before the row is filled. Each pass builds a new row, so nothing shown under the
        // previous setting remains in it.
        LoyaltySwitches::current().strikethroughRates = isAvailable;
        const auto row = std::make_shared<RZRoomCell>();
        row->setRoom(hotel->rooms()[0], hotel, {});
        openCells({row});
        EXPECT_EQ(driver.sees("€200"), isAvailable);
    }
    Driver::saveScreenshot("member price in room row");
}

TEST_F(RoomViewsTests, TabletRecommendationReportsTaps)
{
    struct Delegate : Object, RZGroupSearchRoomRecommendationCellDelegate
    {
        void bookRecommendedClickedOnRoomRecommendationCell(RZGroupSearchRoomRecommendationCell &) override
        {
            taps << "reserve";
        }
        void presentRoomInformationPopoverForRoomBlock(const std::shared_ptr<const RZRoomBlock> &room, const QRectF &,
                                                       RZGroupSearchRoomRecommendationCell &) override
        {
            taps << room->name;
        }
        // One list for both callbacks, so the final comparison checks the order of the taps as
        // well as their number.
        QStringList taps;
    };
    // Replaces the window, so it has to precede openCells, which measures the cells against it.
    useTablet({768, 600});
    // The second price is the total for two rooms: 380 / 2 gives the €190 per room expected in the
    // label.
    RZRoomBlock suite = namedOffer("Junior Suite", {200, 380});
    suite.refundable = suite.isSmartDeal = true;
    suite.givenRackRate = 250;
    suite.roomFacilities = {{"Balcony", "balcony"}, {"Free WiFi", "wifi"}};
    const auto hotel = chooseProperty(offers(suite));
    recommend(*hotel, hotel->rooms()[0]);
    // Recommending the same room twice yields one entry, "2 x Junior Suite", with a baby cot
    // requested in one of the two.
    recommend(*hotel, hotel->rooms()[0]).extraBabyCotsCount = 1;

    const auto delegate = std::make_shared<Delegate>();
    const auto recommendation = std::make_shared<RZGroupSearchRoomRecommendationCell>();
    recommendation->setDelegate(delegate);
    recommendation->setGroupGuestInfo(RZGuestInfo(4), hotel, 2);
    const auto row = std::make_shared<RZRoomCell>();
    row->setRoom(hotel->rooms()[0], hotel, {});
    openCells({recommendation, row});
    Driver::saveScreenshot("rooms on a tablet");

    EXPECT_TRUE(driver.sees("€380"));
    EXPECT_TRUE(recommendation->accessibilityLabel().contains("2 x Junior Suite, 2 x €190"));
    driver.tap({QAccessible::Link, "2 x Junior Suite"});
    driver.tap(button("Reserve"));
    EXPECT_EQ(delegate->taps, QStringList({"Junior Suite", "reserve"}));
}
