/*
 * Fills one table row with the description and the review summary, and opens either of them in a
 * popover. loadContent() requests the featured review and writes it into the hotel;
 * didUpdateHotel() builds the cell on the first update and refreshes it on later ones. The row
 * exists only while there is a cell, and resetContent() drops it. A popover is presented under an
 * identifier, which anchorForPopover() maps back to the view it should point at.
 */
#include "iPadUI/Property/Sections/RZHotelDescriptionReviewsDataSource.h"

#include "Core/DataModel/Policies/HotelPolicies.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/ReviewCalls/ReviewRequests.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Popovers/RZPopoverPresentationContext.h"
#include "UI/PropertyPage/Description/HotelInfoViewController.h"
#include "iPadUI/Reviews/HotelReviewsViewController_iPad.h"

// Each identifier is used twice, to present the popover and to find its anchor, so both places
// must use the same constant.
static const QString reviewsPopover = QStringLiteral("RZReviewsPopover");
static const QString descriptionPopover = QStringLiteral("RZHotelDescriptionPopover");

void RZHotelDescriptionReviewsDataSource::loadContent()
{
    const auto request = featuredReviewRequest({hotel()->hotel_id}, TravelPurpose::NotGiven);
    loadContentWithRequest(request, [](Hotel &hotel, const QVariant &content) {
        // The reviews come either inside a map under "result" or bare. Both forms are reduced to
        // the same value before parsing.
        const bool isPage = content.typeId() == QMetaType::QVariantMap;
        fillHotelFrom_HotelCall_getReviews(hotel, isPage ? content.toMap().value("result") : content);
    });
}

void RZHotelDescriptionReviewsDataSource::resetContent()
{
    RZHotelDataSource::resetContent();
    // Without a cell the row count is 0, so the row is gone until the next update builds a new
    // one.
    cell_ = nullptr;
}

// The sender doesn't matter here: the first update from whichever section creates the row, and
// each later one refreshes the same cell, so the callbacks are connected only once per cell.
void RZHotelDescriptionReviewsDataSource::didUpdateHotel(RZDataSource &)
{
    if (!cell_) {
        cell_ = std::make_shared<RZHotelDescriptionReviewsTableViewCell>();
        cell_->leftContentView()->onTap(guarded(this, [this] { openDescription(); }));
        cell_->rightContentView()->setDelegate(this);
        cell_->didTapScrollToFacilities = guarded(this, [this] { scrollToFacilities(); });
    }
    cell_->didUpdateHotel(hotel());
}

std::optional<PopoverAnchor>
RZHotelDescriptionReviewsDataSource::anchorForPopover(const RZPopoverPresentationContext &context)
{
    // A reset can remove the cell, so it is tested before its views are used. With no cell, or
    // with an identifier that isn't one of these two, there is no anchor.
    if (cell_ && context.identifier() == reviewsPopover)
        return PopoverAnchor{{0, 0}, cell_->rightContentView()->viewForReviewsPopover()};
    if (cell_ && context.identifier() == descriptionPopover)
        return PopoverAnchor{{0, 0}, cell_->leftContentView()};
    return {};
}

std::shared_ptr<UITableViewCell> RZHotelDescriptionReviewsDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                                     const IndexPath &)
{
    return cell_;
}

double RZHotelDescriptionReviewsDataSource::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &)
{
    // The cell is dereferenced without a test, which relies on the table asking only for rows that
    // exist: the row count is 1 only when there is a cell.
    return fittingHeight(*cell_, table);
}

void RZHotelDescriptionReviewsDataSource::openDescription()
{
    const auto screen = std::make_shared<HotelInfoViewController>();
    // The description is converted from text to HTML before the screen gets it.
    screen->setText(htmlFromText(hotel()->info));
    screen->setTitle(translatedStringForTag("full_description"));
    screen->setPreferredContentSize({500, 500});
    viewController().presentPopoverWithContext(RZPopoverPresentationContext::make(descriptionPopover, screen));
    GoogleAnalyticsHelper::trackScreen("Hotel Description View Popup");
}

void RZHotelDescriptionReviewsDataSource::scrollToFacilities()
{
    GoogleAnalyticsHelper::trackEvent("promote_facilities_tap", "hotel_view");
    viewController().scrollToFacilitiesSection();
}

void RZHotelDescriptionReviewsDataSource::openReviews(const HotelReviewSelection &selection)
{
    // The number of reviews is tested before the connection, so a property with too few reviews
    // gets that message even when the device is offline.
    if (!hasEnoughReviews(*hotel()))
        return showMessage(localizedNoReviewsMessage(hotel()->reviewCount), translatedStringForTag("no_reviews"));
    if (!viewController().checkInternetConnection(false))
        return;
    const auto screen = std::make_shared<HotelReviewsViewController_iPad>(hotel());
    viewController().presentPopoverWithContext(RZPopoverPresentationContext::make(reviewsPopover, screen));
    // The selection is passed on after the popover has been presented, so loading towards that
    // review doesn't delay the presentation.
    screen->loadTillReview(selection);
}
