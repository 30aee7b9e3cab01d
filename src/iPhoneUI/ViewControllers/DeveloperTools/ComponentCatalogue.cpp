/*
 * Builds a browsable list of pages with preview settings beneath it. componentList wraps showList
 * in a CatalogueSheet, and tapping a row pushes a new sheet filled by that page's function.
 * Changing a setting first writes the global value, then replaces the whole navigation stack with
 * a fresh list, so views are created again under the new value.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueRow.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueSettings.h"

// Layout direction and text size are global, so a change rebuilds everything.
static void addSettings(CatalogueSheet &sheet, const std::vector<CataloguePage> &pages)
{
    const auto startAgain = [&sheet, pages] {
        auto &navigation = *navigationController(sheet);
        // Held before the swap because this sheet leaves the navigation stack, yet the window is
        // still needed afterwards for the layout pass.
        const auto window = sharedPointerTo(*sheet.view()->window());
        UIView::transition(window, 0.3, UIViewTransition::CrossDissolve, [&] {
            const auto list = componentList(pages);
            // The new list starts without the old one's left buttons, so they are carried over
            // before it is shown.
            navigationItem(*list).setLeftBarButtonItems(navigationItem(sheet).leftBarButtonItems());
            navigation.setViewControllers({list});
            invalidateLayoutRecursively(*window);
        });
    };
    const auto direction = std::make_shared<UISwitch>();
    direction->setOn(CatalogueSettings::isRightToLeft());
    // The switch stores this closure, so capturing its shared pointer would make it own itself and
    // never be freed.
    direction->on(ValueChanged, [startAgain, direction = direction.get()] {
        CatalogueSettings::isRightToLeft() = direction->isOn();
        startAgain();
    });
    using enum UIContentSizeCategory;
    // Positions pair with the segment titles below: ExtraExtraLarge is at index 2, which selects
    // "Large". Change both lists together.
    static constexpr UIContentSizeCategory sizes[] = {Small, Large, ExtraExtraLarge, AccessibilityLarge};
    const auto size = std::make_shared<UISegmentedControl>(QStringList{"Small", "Usual", "Large", "Huge"});
    size->setSelectedSegmentIndex(int(std::ranges::find(sizes, preferredContentSizeCategory()) - sizes));
    size->on(ValueChanged, [startAgain, size = size.get()] {
        setPreferredContentSizeCategory(sizes[size->selectedSegmentIndex()]);
        startAgain();
    });
    sheet.card("Settings");
    sheet.addNamed("Right to left", direction);
    sheet.add(size);
}

static void showList(CatalogueSheet &sheet, const std::vector<CataloguePage> &pages)
{
    sheet.card();
    for (const CataloguePage &page : pages) {
        const auto row = std::make_shared<CatalogueRow>(page.title, page.summary);
        // The page is copied because the closure runs long after the loop.
        row->onTap([&sheet, page] {
            const auto opened = std::make_shared<CatalogueSheet>(page.title, page.fill);
            navigationController(sheet)->pushViewController(opened, true);
        });
        sheet.add(row);
    }
    addSettings(sheet, pages);
}

std::shared_ptr<UIViewController> componentCatalogue(const std::vector<CataloguePage> &pages)
{
    return std::make_shared<ResvanaNavigationController>(componentList(pages));
}

std::shared_ptr<UIViewController> componentList(const std::vector<CataloguePage> &pages)
{
    // Copies the pages, so the caller's vector need not outlive this call.
    return std::make_shared<CatalogueSheet>("Components", [pages](CatalogueSheet &sheet) { showList(sheet, pages); });
}
