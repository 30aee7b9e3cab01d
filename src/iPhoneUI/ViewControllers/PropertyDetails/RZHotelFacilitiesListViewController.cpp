/*
 * Shows a property's facility groups in a scrolling list, with an optional header about good
 * reviews and an optional footer button that leads to the rooms. showContent builds the whole
 * tree, with makeContainer supplying the scrolled part, and keeps its root in content_. It runs
 * first from viewDidLoad and again after a change of language, which removes the old root
 * beforehand because the labels hold finished texts.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/RZHotelFacilitiesListViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/RZCJKMarketsHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/PropertyPage/HotelPageTexts.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/PropertyPage/PropertyAlerts.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/FacilityGroupView.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/RZCTAFooterView.h"

// Internet, general and parking lead; the others follow by ID.
static std::vector<FacilityGroup> preferredOrderOfFacilities(std::vector<FacilityGroup> groups)
{
    static constexpr std::array<qint64, 3> first{11, 1, 16};
    // Sorts by position in the array above: 11 gives 0, 1 gives 1, 16 gives 2, and other IDs give
    // the end position, so they compare equal. IDs 1, 5, 11, 16, 20 become 11, 1, 16, 5, 20. The
    // sort has to be stable, since the rest simply keep the order they came in; their order by ID
    // must already be there.
    std::ranges::stable_sort(groups, {},
                             [](const FacilityGroup &group) { return std::ranges::find(first, group.type->ID()); });
    return groups;
}

static std::shared_ptr<UIView> greatReviewHeader(int reviewCount)
{
    // The space separates the sentence from the count, which is appended with a gray of its own.
    // That is why the label starts empty and gets an attributed text.
    AttributedString text(translatedStringForTag("ios_hv_facilities_highly_rated") + u' ');
    text.append(
        {pluralizedStringForTag("ios_hv_facilities_reviews_count", reviewCount), {.color = resvanaGrayColor01()}});
    const auto label = centeredLabel({}, resvanaBodyMedium(), resvanaNavyBlueColor());
    label->setAttributedText(text);
    auto header = withMargins(label, {8, 15, 8, 15});
    header->setBackgroundColor(resvanaGrayColor05());
    // A minimum, not a fixed height, so the header can grow when the text wraps.
    activate({header->height() >= 50});
    return header;
}

RZHotelFacilitiesListViewController::RZHotelFacilitiesListViewController(std::shared_ptr<Hotel> hotel,
                                                                         std::shared_ptr<Resvana> resvana,
                                                                         const QString &titleForScreen)
    : hotel_(std::move(hotel)), resvana_(std::move(resvana))
{
    // The given title is used as it is and not kept. After a change of language facilitiesTitle
    // supplies the title instead, as the old one would be in the wrong language.
    setTitle(titleForScreen.isEmpty() ? translatedStringForTag("hotel_facilities") : titleForScreen);
    // With no extended edges the content starts below the navigation bar, not underneath it.
    setEdgesForExtendedLayout({});
}

void RZHotelFacilitiesListViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    showContent();
}

void RZHotelFacilitiesListViewController::languageDidChange()
{
    translateFacilities(*hotel_); // the property's page below does so only later
    // Relies on showContent having set content_, so the view must have been loaded. If the old
    // tree stayed, the new one would be laid on top of it.
    content_->removeFromSuperview();
    setTitle(facilitiesTitle(*hotel_));
    showContent();
}

void RZHotelFacilitiesListViewController::showContent()
{
    const auto scroller = std::make_shared<UIScrollView>();
    const auto container = makeContainer();
    addFillingSubview(*scroller, container, {0, 0, 20, 0});
    const auto screen = columnOf({scroller});
    // The footer is a row of the outer column, beside the scroller and not inside it, so it stays
    // in place while the list moves. The action holds a plain this, hence the guard.
    if (RZCJKMarketsHelper::showSelectRoomCTAWithFacilities())
        screen->addArrangedSubview(std::make_shared<RZCTAFooterView>(guarded(this, [this] { ctaButtonWasTapped(); })));
    addFillingSubview(*view(), screen);
    content_ = screen;
    // Tying the width to the view makes long texts wrap and leaves vertical scrolling only. This
    // comes after the container has been placed inside view(), so that the two share a tree.
    activate({container->width() == view()->width()});
}

std::shared_ptr<UIView> RZHotelFacilitiesListViewController::makeContainer() const
{
    const auto container = columnOf({});
    if (showsGreatFacilities()) {
        // A missing review count is shown as 0.
        container->addArrangedSubview(greatReviewHeader(hotel_->hotelFacilitiesReviewCount.value_or(0)));
        container->addArrangedSubview(horizontalLine(resvanaGrayColor03()));
    }
    const std::vector<FacilityGroup> groups = preferredOrderOfFacilities(facilityGroups(*hotel_));
    for (const FacilityGroup &group : groups) {
        // Compares addresses to find the first group, so three groups get two lines between them.
        // The loop variable must stay a reference: a copy would have another address, and a line
        // would appear above the first group too.
        if (&group != &groups.front())
            container->addArrangedSubview(horizontalLine(resvanaGrayColor04()));
        container->addArrangedSubview(std::make_shared<FacilityGroupView>(group));
    }
    return container;
}

bool RZHotelFacilitiesListViewController::showsGreatFacilities() const
{
    // The order matters: trackVariant runs only for a property that passes the rating and review
    // checks. If it came first, properties that can't show the header would enter the experiment
    // as well. It runs again when the content is rebuilt for a new language.
    return hotel_->hotelFacilitiesRating >= 8.0 && hasEnoughReviews(*hotel_)
        && trackVariant("ios_hv_facilities_highly_rated_iphone") != 0;
}

void RZHotelFacilitiesListViewController::ctaButtonWasTapped()
{
    // The check reads the hotel held by the reservation, while the route below gets the screen's
    // own hotel_. The two can be different objects, and the first may hold newer rooms.
    if (orEmpty(resvana_->hotel()).hasNoRooms()) // the property's page may have loaded it anew
        return showNoRoomsAvailable();
    open(*this, AvailabilityRoute{hotel_});
}
