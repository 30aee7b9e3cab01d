/*
 * Runs the screen of one place as a table with a photo header and two sections, facts and reviews.
 * viewDidLoad builds the fact rows and the header, connects the review section's callbacks and
 * then starts its loading. Both sections supply PlaceRow values, so the table methods only pick a
 * list and use its cells and tap actions. Scrolling drives the photo's stretching and the status
 * bar's colour. While visible, the screen changes the navigation controller's bar and back swipe,
 * and it restores both on leaving.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/RZCityGuideDetailViewController.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Guides/GuideLinks.h"
#include "UI/Navigation/PhoneCalls.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/PlaceFactRows.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Header/PlaceHeaderView.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Photos/GuideMediaPresentationViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/PlaceReviewSection.h"

// The parameter location is empty once it has been moved, so the later initializers read the
// member location_. This depends on the order in which the header declares the members.
RZCityGuideDetailViewController::RZCityGuideDetailViewController(const CityGuide &guide,
                                                                 std::shared_ptr<const RZGuideLocation> location)
    : cityGuide_(guide), location_(std::move(location)), tracking_(cityGuide_, location_),
      tableView_(std::make_shared<UITableView>()),
      reviews_(std::make_shared<PlaceReviewSection>(*this, cityGuide_, location_))
{
    setTitle(location_->locationName); // for the back button of the next screen
    // The photo is meant to begin at the very top, behind the status bar, with no inset added
    // above it.
    setAutomaticallyAdjustsScrollViewInsets(false);
}

// View

void RZCityGuideDetailViewController::viewDidLoad()
{
    facts_ = placeFactRows(
        cityGuide_, *location_, tracking_,
        {.showOnMap = [this] { showOnMap(); }, .openWebsite = [this] { openWebsite(); }, .call = [this] { call(); }});
    headerView_ = std::make_shared<PlaceHeaderView>(cityGuide_, location_, tracking_, [this] {
        presentScreen(*this, [this] {
            return std::make_shared<GuideMediaPresentationViewController>(location_->offlineImages());
        });
    });
    // Connected before load() is called below, so that no change of the rows goes unnoticed.
    reviews_->rowsDidChange = [this](UITableViewRowAnimation animation) {
        tableView_->reloadSections({Reviews}, animation);
    };
    reviews_->didSubmit = [this] {
        // Scrolls to the last row of the section: with three rows, that is row 2. There must be at
        // least one row by then.
        tableView_->scrollToRowAtIndexPath({Reviews, int(reviews_->rows().size()) - 1}, UITableViewScrollPosition::None,
                                           true);
    };

    view()->setBackgroundColor(Qt::white);
    tableView_->setEstimatedRowHeight(120);
    tableView_->setSeparatorInset({0, 16, 0, 0});
    tableView_->setTableFooterView(std::make_shared<UIView>()); // no lines below the last row
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
    addFillingSubview(*view(), tableView_);
    // Comes after the table has been added, so that the button lies above it.
    addLeavingButton();
    reviews_->load();
}

void RZCityGuideDetailViewController::addLeavingButton()
{
    constexpr double shadeHeight = 80, buttonSize = 40, buttonTop = 20, iconSize = 20;
    const auto shade = std::make_shared<RZGradientView>();
    shade->setLocationsAndAlphas({{0, 0.25}, {0.5, 0.2}, {1, 0}});
    // The shade covers the top 80 points of the table and would otherwise take the taps meant for
    // the photo.
    shade->setUserInteractionEnabled(false);

    const UINavigationController *const navigation = navigationController(*this);
    // A pushed screen gets a back button at the leading edge; one presented in another way gets a
    // close button at the trailing edge.
    const bool isPushed = navigation && navigation->topViewController().get() == this;
    const auto button = isPushed ? backButton(resvanaFontWithSize(iconSize), Qt::white)
                                 : closeButton(resvanaFontWithSize(iconSize), Qt::white);
    // The rows scroll below the button.
    button->setBackgroundImage(imageFromColor(QColor(0, 0, 0, 90), {buttonSize, buttonSize}, buttonSize / 2));
    button->onTap([this] { popOrDismiss(*this); });

    addConstrainedSubviews(*view(), {shade, button});
    activate({shade->top() == view()->top(), shade->leading() == view()->leading(),
              shade->trailing() == view()->trailing(), shade->height() == shadeHeight,
              button->top() == view()->top() + buttonTop, button->width() == buttonSize, button->height() == buttonSize,
              isPushed ? button->leading() == view()->leading() + 10 : button->trailing() == view()->trailing() - 10});
}

// The header's height depends on the table's, which is known only after layout. Setting the header
// can cause another layout pass, and the comparison of sizes ends that cycle.
void RZCityGuideDetailViewController::viewDidLayoutSubviews()
{
    const QSizeF table = tableView_->bounds().size();
    const QSizeF size(table.width(), PlaceHeaderView::heightFor(location_->locationRecord.type, table.height()));
    if (headerView_->bounds().size() == size)
        return;
    headerView_->setFrame({{}, size});
    // The table takes over the header's height when the header is set, so it is set again after a
    // change of size, even though the view is the same.
    tableView_->setTableHeaderView(headerView_);
    // The point at which the bar turns dark depends on the photo's height.
    setNeedsStatusBarAppearanceUpdate();
}

// Appearance

void RZCityGuideDetailViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    if (UINavigationController *const navigation = navigationController(*this)) {
        UIGestureRecognizer &backSwipe = *navigation->interactivePopGestureRecognizer();
        // Saved in every variant, because viewWillDisappear restores it without asking which one
        // applies.
        previousBackSwipeDelegate_ = backSwipe.delegate();
        // The navigation controller's own delegate blocks the swipe while the bar is hidden;
        // without a delegate it works. Variant 0 leaves the delegate as it is.
        if (trackVariant("guides_detail_pages_enable_back_gesture") != 0)
            backSwipe.setDelegate({});
        // Must be read before the next line changes it.
        previousNavigationBarHiddenStatus_ = navigation->isNavigationBarHidden();
        navigation->setNavigationBarHidden(true, animated);
    }
    // Also counts a return from a screen that was opened from here.
    tracking_.trackVisit();
}

void RZCityGuideDetailViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Relies on viewWillAppear having saved both values for this appearance.
    if (UINavigationController *const navigation = navigationController(*this)) {
        navigation->interactivePopGestureRecognizer()->setDelegate(previousBackSwipeDelegate_);
        navigation->setNavigationBarHidden(previousNavigationBarHiddenStatus_, animated);
    }
}

// Rows

const std::vector<PlaceRow> &RZCityGuideDetailViewController::rowsIn(int section) const
{
    return section == Facts ? facts_ : reviews_->rows();
}

int RZCityGuideDetailViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(rowsIn(section).size());
}

std::shared_ptr<UITableViewCell> RZCityGuideDetailViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                                 const IndexPath &path)
{
    // The rows own their cells, so nothing is dequeued or reused, and each row needs a cell of its
    // own.
    return rowsIn(path.section)[size_t(path.row)].cell;
}

void RZCityGuideDetailViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // A copy of the function, which stays valid even if the action replaces the rows.
    if (const auto tapped = rowsIn(path.section)[size_t(path.row)].tapped)
        tapped();
}

void RZCityGuideDetailViewController::tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path)
{
    // Called each time a row of this section comes into view, not once per visit.
    if (path.section == Reviews)
        reviews_->trackDisplay();
}

void RZCityGuideDetailViewController::scrollViewDidScroll(UIScrollView &scrollView)
{
    // Pulling the list down makes the offset negative: -30 stretches the photo by 30, while 50
    // gives 0. The header exists by now, since viewDidLoad creates it before it sets the table's
    // delegate.
    headerView_->stretch(std::max(0.0, -scrollView.contentOffset().y()));
    setNeedsStatusBarAppearanceUpdate();
}

UIStatusBarStyle RZCityGuideDetailViewController::preferredStatusBarStyle() const
{
    constexpr double statusBar = 20;
    // The style may be requested before viewDidLoad has created the header.
    const double photo = headerView_ ? headerView_->bounds().height() : 0;
    // With a photo 300 high the limit is 280, so the bar turns dark when less than its own height
    // of 20 is left of the photo.
    return tableView_->contentOffset().y() > std::max(0.0, photo - statusBar) ? UIStatusBarStyle::Default
                                                                              : UIStatusBarStyle::LightContent;
}

// Actions

void RZCityGuideDetailViewController::showOnMap()
{
    // Without a position there is nothing to show, and no opened map is counted.
    if (location_->location == CLLocationCoordinate2D())
        return;
    tracking_.trackOpenedMap();
    RZCrashlyticsWrapper::setSelector("showOnMap", *this);
    // A structured binding has to name all fields of the record, although the route doesn't need
    // the name.
    const auto &[kind, identifier, name] = location_->locationRecord;
    open(*this, GuidePlaceOnMapRoute{cityGuide_.city.cityUFI, kind, identifier});
}

void RZCityGuideDetailViewController::openWebsite()
{
    // Counts the tap itself, before it is known whether the link can be opened.
    tracking_.trackOpened("website_opened");
    trackCustomGoal(1, "guide_simple_website_link");
    // The shorter address also opens in that network's application.
    const QString link = QString(location_->linkURLString).replace("www.facebook.com", "facebook.com");
    if (const QUrl page = webPageOfGuideLink(link); !page.isEmpty())
        UIApplication::shared().openURL(page);
    else
        EventLog::skrell("guides_safari_invalid_link", {{"linkString", link}});
}

void RZCityGuideDetailViewController::call()
{
    tracking_.trackOpened("location_called");
    callPhone(location_->phoneString);
}
