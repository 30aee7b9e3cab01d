/*
 * Tests the views that let a guest choose beds, against the stay that stores the choice. The
 * fixture books two rooms of one block, which offers a double bed or two single beds. The tests
 * tap an option and read the stored index back, both from the booked rooms and from the default
 * for rooms that are added later. No index means no preference.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIViewController.h"
#include "UI/BedConfigurations/RoomBedConfigurationSummaryCell.h"
#include "UI/BedConfigurations/RoomBedConfigurationsActionSheetPresenter.h"
#include "UI/BedConfigurations/RoomBedConfigurationsButton.h"
#include "UI/BedConfigurations/RoomBedConfigurationsView.h"
#include "UI/ScreensUnderTest.h"

namespace {

class BedChooserTests : public ScreensUnderTest
{
protected:
    BedChooserTests()
    {
        room->blockId = "1";
        room->incrementalPrice = {{100, CurrencyCode("EUR")}, {200, CurrencyCode("EUR")}, {300, CurrencyCode("EUR")}};
        // Index 0 is one double bed and index 1 is two single beds. The tests compare the stored
        // choices with these positions.
        room->bedConfigurations = {{{{"double bed", 1, {}, {}}}}, {{{"single beds", 2, {}, {}}}}};
        const auto hotel = std::make_shared<Hotel>();
        hotel->setRooms({room});
        stay->setHotel(hotel);
        stay->setBookedCount(2, *room);
    }

    void show(const std::shared_ptr<UIView> &view, const QSizeF &size)
    {
        const auto screen = std::make_shared<UIViewController>();
        view->setFrame({QPointF(0, 100), size});
        screen->view()->addSubview(view);
        driver.open(screen);
    }

    // Counts the booked rooms from 0 and needs one at that index: 2 is valid only once a third
    // room is booked. The result is empty if the room has no preference.
    std::optional<size_t> choiceOfRoom(size_t index) const
    {
        return stay->bookedRoomInstanceForRoom(*room, index)->preferredBedConfigurationIndex;
    }

    const std::shared_ptr<Resvana> stay = Resvana::currentResvana();
    const std::shared_ptr<RZRoomBlock> room = std::make_shared<RZRoomBlock>();
};

TEST_F(BedChooserTests, ListStoresChoiceForPresentAndFutureRooms)
{
    const auto list = std::make_shared<RoomBedConfigurationsView>(BedPreference(stay, room), true);
    show(list, list->sizeThatFits({320, 0}));
    driver.tap("2 single beds");
    // Added after the tap, so the third room can have its choice only from the default that the
    // tap stored.
    stay->incrementBookedCountForRoom(*room);
    EXPECT_EQ(choiceOfRoom(0), 1u);
    EXPECT_EQ(choiceOfRoom(2), 1u);
    EXPECT_EQ(RoomBedConfigurationsButton({stay, room}).currentTitle(), "Bed preference: 2 single beds");

    driver.tap("No preference");
    // "No preference" clears the index instead of storing one of its own, in the booked rooms as
    // well as in the default.
    EXPECT_FALSE(choiceOfRoom(0));
    EXPECT_FALSE(stay->defaultBedConfigurationIndexForRoom(*room));
    speak("ja");
    EXPECT_EQ(RoomBedConfigurationsButton({stay, room}).currentTitle(), "ベッドの希望：希望なし");
}

TEST_F(BedChooserTests, SummaryCellChangesOnlyItsRoom)
{
    // The third argument limits the preference to the second room. Without it, as in the list
    // above, a choice goes to all the rooms and to the default.
    const auto cell = std::make_shared<RoomBedConfigurationSummaryCell>(BedPreference(stay, room, 1));
    show(cell, {320, 44});
    cell->presentBedConfigurationsPopover();
    driver.settle();
    driver.tap("1 double bed");
    driver.settle();
    // The option that wasn't chosen has left the screen, so the sheet is closed.
    EXPECT_FALSE(driver.sees("2 single beds"));
    EXPECT_EQ(cell->detailTextLabel()->text(), "1 double bed");
    EXPECT_EQ(choiceOfRoom(1), 0u);
    EXPECT_FALSE(choiceOfRoom(0));
    // A choice for one room must not carry over to rooms that are added later.
    EXPECT_FALSE(stay->defaultBedConfigurationIndexForRoom(*room));
}

TEST_F(BedChooserTests, SecondSheetCancelsTheFirst)
{
    const auto source = std::make_shared<UIView>();
    show(source, {320, 44});
    const auto presenter = std::make_shared<RoomBedConfigurationsActionSheetPresenter>(BedPreference(stay, room, 0));
    QStringList outcomes;
    // The same presenter shows two sheets without an answer in between. The second has to close
    // the first, whose cancel callback then runs.
    for (int presentation = 0; presentation < 2; ++presentation) {
        presenter->presentActionSheet(
            *source, [&](const QString &title) { outcomes << title; }, [&] { outcomes << "cancelled"; });
        driver.settle();
    }
    driver.tap(button("2 single beds"));
    driver.settle();
    // Each sheet reports exactly once: the first is cancelled before the second gets its answer.
    EXPECT_EQ(outcomes, QStringList({"cancelled", "2 single beds"}));
    EXPECT_EQ(choiceOfRoom(0), 1u);
    EXPECT_FALSE(driver.sees("Cancel"));
}

TEST_F(BedChooserTests, IgnoresChoiceThatTheOfferNoLongerHas)
{
    // Only the indexes 0 and 1 exist, so 5 is a choice from an offer that has since changed. It
    // must lead to option 0 and not to a read past the end.
    stay->setPreferredBedConfigurationIndexForAllInstancesOfRoom(5, *room);
    EXPECT_EQ(BedPreference(stay, room).selectedOption(), 0);
    // With a single configuration left there is nothing to choose, so the options are empty rather
    // than a list of one.
    room->bedConfigurations.pop_back();
    EXPECT_TRUE(BedPreference(stay, room).options().isEmpty());
}

} // namespace
