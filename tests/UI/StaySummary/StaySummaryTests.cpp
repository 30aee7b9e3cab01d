/*
 * Puts the cells and messages of a stay's summary on a screen and checks what the driver sees
 * there, or measures and paints a single cell. Tests about prices and cancellation let the fixture
 * load a stay and book one room, give that stay to the price bar and the messages, and only then
 * show both. The loyalty tests need no stay and fill their cell from a hotel of their own. The
 * calendar's zone and the language are set before the views that depend on them are built.
 */
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Reserving/ReservableStay.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ScreensUnderTest.h"
#include "UI/StaySummary/Arrival/CheckinTableViewCell.h"
#include "UI/StaySummary/Loyalty/RZResvanaProcessLumaroBenefitsCell.h"
#include "UI/StaySummary/PriceBar/RZResvanaProcessPriceBarCell.h"
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageManager.h"
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageViewFactory.h"

class StaySummaryTests : public ScreensUnderTest, public ReservableStay
{
protected:
    void show(const std::shared_ptr<UIView> &content)
    {
        const auto screen = std::make_shared<UIViewController>();
        // The empty view at the end of the column is there to take the height that the content
        // doesn't need.
        addFillingSubview(*screen->view(), columnOf({content, std::make_shared<UIView>()}));
        driver.open(screen);
    }

    void selectFirstRoom(bool refundable)
    {
        loadStay();
        // Takes the first room whose flag equals the argument. The hotel must have one of each
        // kind that is asked for, as the iterator is dereferenced without a comparison with the
        // end.
        stay->setBookedCount(1, **std::ranges::find(stay->hotel()->rooms(), refundable, &RZRoomBlock::refundable));
    }
};

TEST_F(StaySummaryTests, MarksOnlyHoursAfterMidnightAsNextDay)
{
    const QStringList items = CheckinTableViewCell::checkinItems();
    ASSERT_EQ(items.size(), 27);
    EXPECT_TRUE(items[1].startsWith("midnight", Qt::CaseInsensitive));
    EXPECT_TRUE(items[24].endsWith("midnight", Qt::CaseInsensitive));
    // The filter returns each entry with the mark, so a third marked hour would fail too, such as
    // entry 24, which ends at midnight but still belongs to the day of arrival.
    EXPECT_EQ(items.filter("(next day)"), (QStringList{items[1] + " (next day)", items[2] + " (next day)"}));
}

TEST_F(StaySummaryTests, ReportsArrivalTimeOnceWhenSheetCloses)
{
    // A list rather than the last value, so that a second report can't go unnoticed.
    std::vector<int> reported;
    const auto cell = std::make_shared<CheckinTableViewCell>(
        [&](CheckinTableViewCell &changed) { reported.push_back(changed.checkinTime()); });
    show(cell);
    cell->openPickerCheckin(driver.window());
    driver.settle();
    // Both places are looked up before the drag, so that no search comes between it and the tap.
    const QPointF wheel = driver.find(QAccessible::Slider).frame().center();
    const QPointF done = driver.find(button("Done")).frame().center();
    driver.drag(wheel, wheel - QPointF(0, 100));
    EXPECT_TRUE(reported.empty());

    driver.tap(done); // the wheel is still turning
    driver.settle();
    // Compares the one report with the value that the cell has after everything came to rest. A
    // report of a row that the wheel was only passing would differ.
    EXPECT_EQ(reported, std::vector{cell->checkinTime()});
    // The equality would also hold for a wheel that never moved.
    EXPECT_GT(cell->checkinTime(), 2);
}

TEST_F(StaySummaryTests, KeepsMarkupAndPlaceholdersInNamesAsText)
{
    // Each name holds a placeholder of its own. Filling in the names one after the other could
    // replace the one inside a name that is already in place.
    show(ResvanaProcessReinforcementMessageViewFactory::lastRoomAvailableView("<b>Suite</b> $2@", "A $1@ B"));
    EXPECT_TRUE(driver.sees("You're reserving our last <b>Suite</b> $2@ at A $1@ B."));
}

TEST_F(StaySummaryTests, PromisesFreeCancellationOnlyForRefundableRooms)
{
    const auto priceBar = std::make_shared<RZResvanaProcessPriceBarCell>([] {});
    for (const bool refundable : {true, false}) {
        // Takes away the room of the round before, so that the stay holds only one kind of room.
        stay->clearBookedCountForAllRooms();
        selectFirstRoom(refundable);
        priceBar->setResvana(*stay);
        const ResvanaProcessReinforcementMessageManager messages(stay);
        show(columnOf({priceBar, messages.currentReinforcementFooterView()}));
        // The price must be there in both rounds, which shows that a missing promise isn't due to
        // an empty screen.
        EXPECT_TRUE(driver.sees(totalPriceInUserCurrencyString(*stay)));
        EXPECT_EQ(driver.sees("Free cancellation before"), refundable);
        EXPECT_EQ(driver.sees("You can cancel for free before"), refundable);
    }
}

TEST_F(StaySummaryTests, ShowsEndOfFreeCancellationInZoneOfProperty)
{
    // Honolulu is 19 hours behind Tokyo. Midnight at the property is 05:00 on the day before here,
    // so a converted time would show another hour and date.
    Calendar::setZone(QTimeZone("Pacific/Honolulu"));
    selectFirstRoom(true);
    RZRoomBlock offer = *stay->roomBlocks().front();
    const QDate end = Calendar::today().addDays(20);
    // The last second before the end date: if that is the 21st, the offer is refundable until
    // 23:59:59 on the 20th, and the texts must say "before" 00:00 on the 21st.
    offer.refundableUntil = QDateTime(end.addDays(-1), {23, 59, 59}, QTimeZone("Asia/Tokyo"));
    // The old booking goes before the hotel's rooms are replaced, and the changed copy is booked
    // after that, so it is the only room of the stay.
    stay->clearBookedCountForAllRooms();
    stay->hotel()->timeZone = "Asia/Tokyo";
    stay->hotel()->setRooms({std::make_shared<const RZRoomBlock>(offer)});
    stay->setBookedCount(1, offer);
    const auto priceBar = std::make_shared<RZResvanaProcessPriceBarCell>([] {});
    priceBar->setResvana(*stay);
    const ResvanaProcessReinforcementMessageManager messages(stay);
    show(columnOf({priceBar, messages.currentReinforcementFooterView()}));
    EXPECT_TRUE(driver.sees("Free cancellation before " + DateStyle{"d MMM yyyy"}(end) + " (property's time)"));
    EXPECT_TRUE(driver.sees("You can cancel for free before 00:00 (property's time) on " + DateStyle{"d MMMM yyyy"}(end)
                            + "."));
}

TEST_F(StaySummaryTests, SwapsSavingsForLegendWhileExpanded)
{
    Hotel hotel;
    hotel.currencyCode = CurrencyCode("EUR");
    hotel.lumaroFreebies = {{"b_lumaro_perks_widget_drink", "b_lumaro_perks_widget_bike"}};
    const auto cell = std::make_shared<RZResvanaProcessLumaroBenefitsCell>();
    // Measured anew at each call, for a fixed width of 375. The height is all that this test knows
    // of the cell's content.
    const auto height = [&] { return cell->systemLayoutSizeFitting({375, 0}, UILayoutPriorityRequired).height(); };
    cell->setHotel(hotel, 0);
    const double withoutSavings = height();
    cell->setHotel(hotel, 20);
    const double collapsed = height();
    EXPECT_GT(collapsed, withoutSavings);

    UITableView table;
    cell->toggleExpandedInView(table);
    EXPECT_GT(height(), collapsed);
    cell->toggleExpandedInView(table);
    // Exactly the old height, so the second toggle leaves nothing of the legend behind.
    EXPECT_DOUBLE_EQ(height(), collapsed);
}

TEST_F(StaySummaryTests, LegendPointsAtLoyaltyPlateInBothDirections)
{
    Hotel hotel;
    hotel.currencyCode = CurrencyCode("EUR");
    hotel.lumaroFreebies = {{"b_lumaro_perks_widget_drink", "b_lumaro_perks_widget_bike"}};
    // Hebrew is written from right to left, which mirrors the cell.
    for (const char *language : {"en", "he"}) {
        speak(language);
        const auto cell = std::make_shared<RZResvanaProcessLumaroBenefitsCell>();
        cell->setHotel(hotel, 20);
        UITableView table;
        cell->toggleExpandedInView(table);
        // The expanded cell needs its new height before it is painted.
        cell->setFrame({0, 0, 375, cell->systemLayoutSizeFitting({375, 0}, UILayoutPriorityRequired).height()});
        driver.open(cell);
        driver.settle();
        const QImage picture = cell->picture(1);
        QPoint tip;
        // Goes down row by row and stops at the first pixel in the legend's color, which is the
        // tip. A null point is (0, 0) and stands for "not found yet".
        for (int y = 0; tip.isNull() && y < picture.height(); ++y) {
            for (int x = 0; tip.isNull() && x < picture.width(); ++x) {
                if (picture.pixelColor(x, y) == QColor(223, 228, 233))
                    tip = {x, y};
            }
        }
        constexpr int topOfPlate = 12;
        // Looks straight up from the tip instead of at a fixed x, so the same check serves both
        // directions.
        EXPECT_EQ(picture.pixelColor(tip.x(), topOfPlate), resvanaYellowColor()) << language;
        Driver::saveScreenshot(QString("legend of member benefits, ") + language);
    }
}
