/*
 * Checks that a long property name in a narrow result cell makes way for the ribbon of a saved
 * property. One cell is shown twice, before and after a replacement for LovedHotels marks hotels
 * as loved, and the right ends of the name are compared.
 */
#include "iPadUI/Results/Cells/SmallHotelCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIViewController.h"
#include "UI/ScreensUnderTest.h"

namespace {

struct AllHotelsAreLoved : LovedHotels
{
    bool hotelIsLoved(const Hotel &) const override { return true; }
};

// Searches depth first and returns the first label whose text begins with the given one, or null
// if there is none.
const UILabel *labelBeginningWith(const QString &text, const UIView &view)
{
    for (const auto &part : view.subviews()) {
        const auto *label = dynamic_cast<const UILabel *>(part.get());
        if (label && label->text().startsWith(text))
            return label;
        if (const UILabel *inside = labelBeginningWith(text, *part))
            return inside;
    }
    return nullptr;
}

using SmallHotelCellTests = ScreensUnderTest;

} // namespace

TEST_F(SmallHotelCellTests, NameEndsBesideRibbonOfSavedProperty)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->name = "Pensão Residencial do Jardim da Estrela e do Rio";
    hotel->hotel_class = HotelClass(4);
    hotel->preferred = true;
    const auto cell = std::make_shared<SmallHotelCell>();
    cell->setFrame({0, 40, 320, 200});
    const auto screen = std::make_shared<UIViewController>();
    screen->view()->addSubview(cell);
    driver.open(screen);
    // The hotel must be set before the height is fitted, as its texts decide the height. The
    // result is the name's right end in the cell's own coordinates.
    const auto show = [&] {
        cell->setHotel(hotel);
        cell->setFrame({0, 40, 320, cell->systemLayoutSizeFitting({320, 0}, UILayoutPriorityRequired).height()});
        driver.settle();
        const UILabel *name = labelBeginningWith(hotel->name, *cell);
        return name->convertRectTo(name->bounds(), cell.get()).right();
    };
    const double usualEnd = show();
    EXPECT_FALSE(cell->accessibilityLabel().contains("Favourite"));
    // Plugged in after the first measurement, so the second show() finds the same hotel saved.
    LovedHotels::plugIn(std::make_shared<AllHotelsAreLoved>());
    const double end = show();
    Driver::saveScreenshot("Narrow result, saved");
    // The ribbon is taken to be the first visible image view directly inside the content view.
    const auto &ribbon = *std::ranges::find_if(cell->contentView()->subviews(), [](const auto &view) {
        return dynamic_cast<const UIImageView *>(view.get()) && !view->isHidden();
    });
    EXPECT_LE(end, ribbon->frame().left());
    EXPECT_GT(usualEnd, end);
    EXPECT_TRUE(cell->accessibilityLabel().contains("Favourite"));
}
