/*
 * Changes the text size, the window's size, the language or the reading direction while the
 * application runs, and checks that open screens follow. The pattern is mostly a comparison: a
 * screen that has lived through the change is measured, then the same screen is built or laid out
 * anew, and both must agree. expectFollowsTextSize() does this for text places, measureLabels()
 * with expectEqual() for one number per label. Waiting matters as much as measuring, because
 * content that arrives late would look like a difference.
 */
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Journeys/Journey.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIRefreshControl.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "UI/TextPlaces.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerTable.h"

// The text size and the language change while screens are open.
namespace {

class ChangesWhileRunningTests : public Journey
{
protected:
    static const HotelResults &results() { return HotelResults::instance(); }

    void search(const QString &city)
    {
        // The place comes from the test servers' atlas and its ID is looked up in the
        // application's CitiesDB, so both have to know the city under the same ID. at(0) needs at
        // least one match.
        const AtlasPlace &place = *servers().world().atlas().matching(city, 1).at(0);
        RZUI::shared().openSearchResults(CitiesDB::instance().cityForID(place.id));
        waitForResults();
    }
    void waitForResults()
    {
        driver.waitUntil([] { return !results().primaryRelevant().empty() && !results().isLoading(); });
    }
    void openFirstResult()
    {
        driver.wait(8); // an introduction covers the first results
        if (driver.sees(button("Close")))
            driver.tap(button("Close"));
        driver.tap({QAccessible::ListItem, results().primaryRelevant().front()->localizedName()});
        driver.settle();
    }

    void waitUntilLoaded()
    {
        const auto isRefreshing = [this] {
            bool isFound = false;
            enumerateSubviews(*resvana->window(), [&](UIView &view) {
                const auto *control = dynamic_cast<const UIRefreshControl *>(&view);
                // The visitor can't stop the walk, so |= keeps a hit while later views are
                // visited.
                isFound |= control && control->isRefreshing();
            });
            return isFound;
        };
        // Settling first gives a screen that has just been opened the chance to show its signs of
        // loading; without it, the wait could end before loading has begun. The second time is for
        // the layout of what has arrived.
        driver.settle();
        driver.waitUntil([&] { return !driver.sees("Please wait…") && !isRefreshing(); });
        driver.settle();
    }

    // Compares a screen on which the text size has changed with the same screen opened afterwards.
    void expectFollowsTextSize(const QString &name, const std::function<void()> &open)
    {
        constexpr auto largest = UIContentSizeCategory::AccessibilityExtraExtraExtraLarge;
        // Records the current screen and then returns to the start screen, so that the next open()
        // has the same starting point as the first one.
        const auto texts = [&](const QString &how) {
            screenshot(name + how);
            auto shown = textPlaces(*resvana->window());
            RZUI::shared().openHomePage();
            driver.settle();
            return shown;
        };
        // The first pass has to begin in the ordinary size: an earlier call leaves the largest one
        // set, and the change below would then change nothing.
        setPreferredContentSizeCategory(UIContentSizeCategory::Large);
        open();
        waitUntilLoaded();
        setPreferredContentSizeCategory(largest);
        const auto changed = texts(", text size changed");
        open();
        waitUntilLoaded();
        const auto opened = texts(", opened in that text size");
        // Two empty screens would agree with each other, so the comparison below proves something
        // only if there are texts.
        EXPECT_FALSE(opened.isEmpty()) << qPrintable(name);
        EXPECT_EQ(movedTexts(changed, opened), QStringList()) << qPrintable(name);
    }

    // By text.
    QMap<QString, double> measureLabels(const std::function<double(const UILabel &)> &measure)
    {
        // Labels with the same text share one entry, and the one visited last determines its
        // value.
        QMap<QString, double> all;
        const auto visit = [&](UIView &view) {
            if (const auto *label = dynamic_cast<UILabel *>(&view); label && !label->text().isEmpty())
                all.insert(label->text(), measure(*label));
        };
        enumerateSubviews(*resvana->window(), visit,
                          [](const UIView &view) { return !view.isHidden() && view.alpha() > 0; });
        return all;
    }

    static void expectEqual(const QMap<QString, double> &found, const QMap<QString, double> &wanted)
    {
        // Goes through the wanted texts only; further ones in found are ignored. A text that found
        // lacks is compared as 0, the default of QMap::value.
        for (const auto &[text, value] : wanted.asKeyValueRange())
            EXPECT_EQ(found.value(text), value) << qPrintable(text);
    }
};

// The parameter chooses the device: true for the tablet, false for the phone.
class ReadingDirectionTests : public ChangesWhileRunningTests, public testing::WithParamInterface<bool>
{
};

} // namespace

// The font sizes after a change on the open start screen must equal those after a restart in that
// size. A label that has 40 points after the restart must have had 40 before it.
TEST_F(ChangesWhileRunningTests, StartScreenFollowsTextSize)
{
    const auto fontSize = [](const UILabel &label) { return label.font().pointSize(); };
    const auto largest = UIContentSizeCategory::AccessibilityExtraExtraExtraLarge;
    launch();
    setPreferredContentSizeCategory(largest);
    driver.settle();
    const auto changed = measureLabels(fontSize);
    quit();
    // Set before launch(), so that the start screen is built in this size from the beginning.
    setPreferredContentSizeCategory(largest);
    launch();
    expectEqual(changed, measureLabels(fontSize));
}

TEST_F(ChangesWhileRunningTests, OpenScreensFollowTextSize)
{
    launch();
    for (const TopLevelScreen &entry : resvana->features().menuEntries())
        expectFollowsTextSize(entry.identifier, [&] { RZUI::shared().openScreen(entry.identifier); });
    expectFollowsTextSize("popover", [this] {
        open(*RZUI::shared().visibleScreen(), ThemeRoute{"beach", "Beaches"});
        driver.settle();
        driver.waitFor(button("Your favourites")).tap();
    });
    driver.press(Qt::Key_Escape);
    expectFollowsTextSize("results", [this] { search("Lisbon"); });
    // The shared pointer keeps the hotel alive while the reviews are opened twice, whatever
    // happens to the results meanwhile.
    const std::shared_ptr<Hotel> hotel = results().primaryRelevant().front();
    expectFollowsTextSize("reviews", [&] {
        open(*RZUI::shared().visibleScreen(), HotelReviewsRoute{.hotel = hotel});
        driver.waitFor(button("Reserve now"));
        driver.wait(1);
    });
    expectFollowsTextSize("property", [this] {
        search("Lisbon");
        openFirstResult();
        // Waits for the walking times as well; if they were there in only one of the two passes,
        // the texts would differ for a reason other than their size.
        driver.waitUntil([this] {
            return std::ranges::any_of(textPlaces(*resvana->window()).keys(),
                                       [](const QString &text) { return text.contains("min walk"); });
        });
    });
}

TEST_F(ChangesWhileRunningTests, SortPickerFitsTurnedWindow)
{
    launch();
    search("Lisbon");
    driver.wait(8); // an introduction covers the first results
    if (driver.sees(button("Close")))
        driver.tap(button("Close"));
    driver.tap(button("Sort"));
    driver.settle();
    // Swaps width and height: a window of 400 by 800 becomes one of 800 by 400. The picker is
    // already open at that moment and has to adapt.
    const QSizeF window = driver.window()->bounds().size().transposed();
    resizeWindow(window);
    const auto picker = subviewOfClass<SortPickerTable>(*resvana->window(), true);
    const QRectF frame = picker->convertRectTo(picker->bounds(), nullptr);
    EXPECT_EQ(frame.width(), window.width());
    EXPECT_LE(frame.bottom(), window.height()); // otherwise the last orders couldn't be reached
}

TEST_F(ChangesWhileRunningTests, TabOfPropertyNamesItsCityInNewLanguage)
{
    useTablet();
    launch();
    search("Lisbon");
    openFirstResult();
    // Goes back from the property before the next search, so that Paris is the current city while
    // the tab still belongs to a property in Lisbon.
    driver.press(Qt::Key_Left, Qt::AltModifier);
    search("Paris");
    setLanguage("fr");
    waitForResults();
    driver.settle();
    // Only the keys matter here, hence the constant measure. "Lisbonne" can't come from the
    // current search, which is for Paris.
    EXPECT_TRUE(measureLabels([](const UILabel &) { return 0; }).contains("Lisbonne"));
    screenshot("tab after a change of language");
}

TEST_P(ReadingDirectionTests, CoveredScreenIsMirrored)
{
    if (GetParam())
        useTablet();
    launch();
    search("Lisbon");
    openFirstResult();
    // The page of the property covers the results at this moment; they come to light again only
    // with the step back below.
    setLanguage("ar");
    driver.press(Qt::Key_Left, Qt::AltModifier);
    waitForResults();
    screenshot("results after a change of direction");

    const auto left = [](const UILabel &label) { return label.convertRectTo(label.bounds(), nullptr).left(); };
    const auto shown = measureLabels(left);
    // Forces a new layout of every view. If a label moves, say from 20 to 300, the uncovered
    // screen had still been arranged for the old direction.
    invalidateLayoutRecursively(*resvana->window());
    driver.settle();
    expectEqual(shown, measureLabels(left));
}

INSTANTIATE_TEST_SUITE_P(On, ReadingDirectionTests, testing::Bool(),
                         [](const auto &info) { return info.param ? "Tablet" : "Phone"; });
