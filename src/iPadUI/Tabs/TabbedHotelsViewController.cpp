/*
 * Shows hotels in one sheet, with the strip of tabs above a container whose page is swapped.
 * openHotel reuses the sheet around a screen or presents a new one, and showInTab then adds the
 * hotel to the shared data source and builds its page. Taps on the strip come back through the
 * delegate methods, which show another page or close the sheet. page_ is null until the first
 * showPage, which openHotel reaches right after it creates the controller.
 */
#include "iPadUI/Tabs/TabbedHotelsViewController.h"

#include "Platform/Views/Arrangement.h"
#include "UI/Presentation/ChildViewController.h"

// Gives null if the screen isn't in such a sheet, or if the sheet has another root.
static std::shared_ptr<TabbedHotelsViewController> tabsAround(const UIViewController &controller)
{
    const auto *sheet = dynamic_cast<IPadModelViewController *>(navigationController(controller));
    return sheet ? std::dynamic_pointer_cast<TabbedHotelsViewController>(sheet->rootViewController()) : nullptr;
}

bool TabbedHotelsViewController::openHotel(UIViewController &from, const HotelRoute &route, const PageFactory &makePage)
{
    if (const auto tabs = tabsAround(from)) {
        // Screens pushed above the tabs would cover the new page. `from` can be one of those
        // popped, so it isn't used after this.
        navigationController(*tabs)->popToRootViewController(true);
        tabs->showInTab(route);
        return true;
    }
    return presentInSheet(from, [&] {
        const auto tabs = std::make_shared<TabbedHotelsViewController>(makePage);
        tabs->showInTab(route);
        return tabs;
    });
}

TabbedHotelsViewController::TabbedHotelsViewController(PageFactory makePage)
    : makePage_(std::move(makePage)), tabs_(std::make_shared<RZHotelTabsViewController>(this, true)),
      pageContainer_(std::make_shared<UIView>())
{
}

void TabbedHotelsViewController::viewDidLoad()
{
    IPadViewController::viewDidLoad();
    view()->setBackgroundColor(Qt::white);
    pageContainer_->setClipsToBounds(true);
    addChildViewController(tabs_);
    addFillingSubview(*view(), columnOf({tabs_->view(), pageContainer_}));
    tabs_->didMoveToParentViewController(this);
}

void TabbedHotelsViewController::languageChange()
{
    IPadViewController::languageChange();
    ::languageChange(*page_);
}

void TabbedHotelsViewController::showInTab(const HotelRoute &route)
{
    RZHotelTabsViewDataSource::shared().addHotel(route.hotel);
    showPage(route);
}

void TabbedHotelsViewController::showPage(const HotelRoute &route)
{
    // Loads the view if needed, so that viewDidLoad has put pageContainer_ in place before a page
    // goes into it.
    view();
    if (page_) {
        page_->willMoveToParentViewController(nullptr);
        page_->view()->removeFromSuperview();
        page_->removeFromParentViewController();
    }
    hotel_ = route.hotel;
    page_ = makePage_(route);
    attachChildViewController(*this, page_, *pageContainer_);
    // Replaces the subscription to the former page, whose buttons no longer matter here.
    pageBarChanges_ = navigationItem(*page_).observeAppearance([this](bool) { showPageButtons(); });
    showPageButtons();
}

void TabbedHotelsViewController::showPageButtons()
{
    navigationItem(*this).setRightBarButtonItems(navigationItem(*page_).rightBarButtonItems());
}

void TabbedHotelsViewController::hotelTabsViewControllerSelectedHotel(const std::shared_ptr<Hotel> &hotel)
{
    // Compares objects, not IDs. Tapping the current tab keeps its page, unless hotelAt now
    // returns a newer object from the results.
    if (hotel != hotel_)
        showPage({.hotel = hotel, .reason = "from_tab"});
}

void TabbedHotelsViewController::hotelTabsViewControllerRemovedHotel(bool wasSelected)
{
    const RZHotelTabsViewDataSource &tabs = RZHotelTabsViewDataSource::shared();
    // Checked first, because without tabs there is no selection to dereference below.
    if (tabs.isEmpty())
        dismissViewController(true);
    else if (wasSelected)
        hotelTabsViewControllerSelectedHotel(tabs.hotelAt(*tabs.selection()));
}
