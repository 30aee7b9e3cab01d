/*
 * Builds the rows of the property page, in the order given by dataItemsTypes(), with a loading row
 * at the end. The rows are made once per makeRows() call, and their behaviors decide later, from
 * the data of that moment, whether to show and what to fill in. Make functions create a cell and
 * set what stays fixed; fill functions write what may change. Many taps go to actions_, which
 * waits for missing data where an action needs it. Many of the behaviors capture this, so the
 * object must outlive the rows it has made.
 */
#include "iPhoneUI/ViewControllers/Property/HotelPageRows.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZBestPriceGuarantee.h"
#include "Core/PropertyPage/HotelPageData.h"
#include "Core/PropertyPage/HotelPageTexts.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/BusinessTravel/RZBusinessSummaryCell.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/MatchForYou/MatchForYou.h"
#include "UI/MatchForYou/RKCMatchForYouCell.h"
#include "UI/Presentation/Cells/RZActivityIndicatorTableViewCell.h"
#include "UI/Presentation/Cells/RZGreenTextCell.h"
#include "UI/PropertyPage/Benefits/RZBenefitsCell.h"
#include "UI/PropertyPage/Benefits/RZHotelLumaroBenefitsCell.h"
#include "UI/PropertyPage/Description/ExpandingDescriptionCell.h"
#include "UI/PropertyPage/Location/RZHotelLocationCell.h"
#include "UI/PropertyPage/PageLayout.h"
#include "UI/PropertyPage/Photos/GalleryCell.h"
#include "UI/PropertyPage/Price/CheckInDateCell.h"
#include "UI/PropertyPage/Price/RZHotelPriceTableViewCell.h"
#include "UI/PropertyPage/Titles/HotelLinkCell.h"
#include "UI/PropertyPage/Titles/RZHotelHighlightsCell.h"
#include "UI/PropertyPage/Titles/RZHotelTitleCell.h"
#include "UI/Reviews/Rows/HotelReviewScoreCell.h"
#include "UI/Reviews/Rows/RZHotelReviewScoreCell.h"
#include "UI/Reviews/Rows/RZNoReviewScoreTableViewCell.h"
#include "UI/Reviews/Rows/RZReviewYourStayTableViewCell.h"
#include "UI/Sharing/RZWechatShare.h"
#include "UI/ViewUtilities/TableViewAdditions.h"
#include "iPhoneUI/ViewControllers/Property/HotelPageActions.h"
#include "iPhoneUI/ViewControllers/Property/HotelPageSharing.h"
#include "iPhoneUI/ViewControllers/Property/ReviewYourStay.h"

namespace {

// The behavior's type depends on Cell, which can't be deduced from it, so callers name the cell
// and can pass designated initializers for just the functions they need.
template <class Cell>
std::shared_ptr<HotelTableRow> rowWith(typename HotelTableRowOf<Cell>::Behavior behavior)
{
    return std::make_shared<HotelTableRowOf<Cell>>(std::move(behavior));
}

// The hotel's photos come first, then those from reviews. With no full URLs, one entry in
// picture60URLs and three review pictures, the result has four photos; it is empty only if both
// lists used are empty.
std::vector<PhotoURL> galleryPhotos(const Hotel &hotel)
{
    // Until the photos have loaded, only the main one is known.
    std::vector<PhotoURL> photos = hotel.pictureFullURLs.empty() ? hotel.picture60URLs : hotel.pictureFullURLs;
    std::ranges::copy(hotel.reviewPictureFullURLs, std::back_inserter(photos));
    return photos;
}

void showGreenTexts(RZGreenTextCell &cell, const QString &title, const QString &subtitle = {})
{
    cell.setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell.greenTitleLabel()->setText(title);
    showOrHide(*cell.greenSubtitleLabel(), subtitle);
}

} // namespace

// Describes a row that leads elsewhere. The texts are functions because they are read when the row
// is checked or filled, and the hotel's data may have changed by then. linkRow() calls glyphs
// unconditionally, hence a default that returns an empty string rather than an empty function,
// which would throw.
struct HotelPageRows::Link
{
    QChar icon;
    std::function<QString()> title; // the row is hidden while it is empty
    std::function<void()> action;
    std::function<QString()> glyphs = [] { return QString(); };
};

// Looked up on each call, so a row sees the current hotel even if data_ has replaced it since the
// row was made. Needs a hotel in data_.
const Hotel &HotelPageRows::hotel() const
{
    return *data_.hotel();
}

// Chooses between the review rows: when true, the business row shows and both general ones hide,
// so at most one of the three is shown at a time.
bool HotelPageRows::showsBusinessReviews() const
{
    return data_.isForBusiness() && hasEnoughBusinessReviews(hotel());
}

HotelPageTable::Rows HotelPageRows::makeRows() const
{
    HotelPageTable::Rows rows;
    for (const RZHotelDataItemType type : RZHotelViewControllerFillHelper::dataItemsTypes())
        std::ranges::move(rowsOfType(type), std::back_inserter(rows));
    rows.push_back(loadingRow());
    return rows;
}

// Returns two rows where the choice between cells is made later by isShown, as for benefits and
// reviews. A type without a case gives no rows.
HotelPageTable::Rows HotelPageRows::rowsOfType(RZHotelDataItemType type) const
{
    using enum RZHotelDataItemType;
    // clang-format off
    switch (type) {
    case PlainTitle:           return {titleRow()};
    case Pictures:             return {picturesRow()};
    case Location:             return {locationRow()};
    case BusinessSummary:      return {businessSummaryRow()};
    case HotelInfo:            return {descriptionRow()};
    case Highlights:           return {highlightsRow()};
    case MatchForYou:          return {matchForYouRow()};
    case NoCreditCard:         return {noCreditCardRow()};
    case Rooms:                return {roomsRow()};
    case LumaroBenefits:       return lumaroBenefitsRows();
    case NoCreditCardTonight:  return {noCreditCardTonightRow()};
    case Reviews:              return reviewsRows();
    case ReviewYourStay:       return {reviewYourStayRow()};
    case BusinessReviews:      return {businessReviewsRow()};
    case CheckInOut:           return {datesRow()};
    case BusinessFacilities:   return {businessFacilitiesRow()};
    case ShareWechat:          return {shareWechatRow()};
    case Facilities:           return {facilitiesRow()};
    case Policies:             return {policiesRow()};
    case BestPriceGuarantee:   return {bestPriceGuaranteeRow()};
    case ImportantInformation: return {importantInformationRow()};
    }
    // clang-format on
    return {};
}

// The property

HotelPageRows::Row HotelPageRows::titleRow() const
{
    return rowWith<RZHotelTitleCell>({
        .fill = [this](auto &cell) { cell.configureWithHotel(hotel()); },
        .didSelect = [](auto &) { EventLog::skrell("hp_tapped_plain_title_cell"); },
    });
}

HotelPageRows::Row HotelPageRows::picturesRow() const
{
    // The chain logo is decided once, when the cell is made, and needs both isLumaro and a logo
    // URL; the stage is tracked only in that case. The photos are left to fill, because more of
    // them may arrive later.
    const auto make = [this] {
        auto cell = std::make_shared<GalleryCell>(GalleryCell::Style::Mosaic);
        cell->onTapPhoto([this](int) { actions_.openPictures(); });
        if (signedInProfile().lumaroInfo.isLumaro && !hotel().chainLogoURL.isEmpty()) {
            trackStage(1, "lumaro_show_chain_logo_iphone");
            cell->setChainLogo(hotel().chainLogoURL);
        }
        return cell;
    };
    const auto fill = [this](GalleryCell &cell) {
        cell.configureWithImageURLs(galleryPhotos(hotel()));
        cell.setAwaitsPhotos(data_.awaits(HotelPageData::Photos));
    };
    // Also shown while photos are awaited, although there may be nothing to draw yet, so the
    // gallery has its place before they arrive.
    return rowWith<GalleryCell>({
        .isShown = [this] { return !galleryPhotos(hotel()).empty() || data_.awaits(HotelPageData::Photos); },
        .make = make,
        .fill = fill,
    });
}

HotelPageRows::Row HotelPageRows::locationRow() const
{
    const auto openMap = [this](auto &) {
        EventLog::skrell("hp_tapped_location_cell");
        actions_.actionMap();
    };
    return rowWith<RZHotelLocationCell>({
        .fill = [this](auto &cell) { cell.configureWithHotel(hotel()); },
        .didSelect = openMap,
    });
}

HotelPageRows::Row HotelPageRows::businessSummaryRow() const
{
    return rowWith<RZBusinessSummaryCell>({
        .isShown = [this] { return data_.isForBusiness(); },
        .fill = [this](auto &cell) { cell.configureWithHotel(hotel(), resvanaBody()); },
        .didSelect = [this](auto &) { actions_.actionBusinessSummary(); },
    });
}

HotelPageRows::Row HotelPageRows::descriptionRow() const
{
    const auto fill = [this](ExpandingDescriptionCell &cell) {
        // An empty text does not overwrite one the cell already has. If the descriptions are
        // awaited again after a first text was set, the row keeps showing that text, and
        // setWaiting() below gets false because it looks at the cell and not at the hotel.
        if (const QString text = descriptionText(hotel()); !text.isEmpty())
            cell.setHotelDescription(text);
        cell.setWaiting(cell.hotelDescription().isEmpty());
        if (highlightsChineseSpeakingStaff(hotel())) // the next row belongs to the description
            hideSeparator(cell);
    };
    return rowWith<ExpandingDescriptionCell>({
        .isShown = [this] { return !descriptionText(hotel()).isEmpty() || data_.awaits(HotelPageData::Descriptions); },
        .fill = fill,
        .didSelect = [this](auto &cell) { cell.toggleExpanded(*table_.view()); },
    });
}

HotelPageRows::Row HotelPageRows::highlightsRow() const
{
    const auto make = [] {
        return std::make_shared<RZHotelHighlightsCell>(translatedStringForTag("ios_china_hp_chinese_language_label"),
                                                       translatedStringForTag("ios_china_hp_chinese_speaking_staff"));
    };
    return rowWith<RZHotelHighlightsCell>({
        .isShown = [this] { return highlightsChineseSpeakingStaff(hotel()); },
        .make = make,
    });
}

HotelPageRows::Row HotelPageRows::matchForYouRow() const
{
    const auto toggle = [this](RKCMatchForYouCell &cell) {
        cell.toggleSize();
        table_.refresh();
        GoogleAnalyticsHelper::trackEvent("match_for_you_cell_tapped", "hotel_view");
    };
    // The sign-in check comes first, so the experiment isn't asked about users who aren't signed
    // in. make relies on the check too, as it reads the signed-in profile.
    return rowWith<RKCMatchForYouCell>({
        .isShown =
            [this] {
                return RZUserProfileService::instance().isAuthenticated()
                    && isMatchForYouBadgeCellExperimentOn(hotel());
            },
        .make = [this] { return std::make_shared<RKCMatchForYouCell>(hotel(), signedInProfile()); },
        .didSelect = toggle,
    });
}

// The offer

HotelPageRows::Row HotelPageRows::noCreditCardRow() const
{
    return rowWith<RZGreenTextCell>({
        .isShown = [this] { return !hotel().ccRequired; },
        .fill = [](auto &cell) { showGreenTexts(cell, translatedStringForTag("no_cc_needed_book")); },
    });
}

HotelPageRows::Row HotelPageRows::noCreditCardTonightRow() const
{
    const auto fill = [this](RZGreenTextCell &cell) {
        if (hotel().noCCExtended())
            return showGreenTexts(cell, translatedStringForTag("ios_no_cc_last_minute_extended"));
        showGreenTexts(cell, translatedStringForTag("ios_no_cc_last_minute_01"),
                       translatedStringForTag("ios_no_cc_last_minute_02"));
    };
    return rowWith<RZGreenTextCell>({.isShown = [this] { return waivesCreditCardTonight(hotel()); }, .fill = fill});
}

HotelPageRows::Row HotelPageRows::roomsRow() const
{
    const auto make = [this] {
        auto cell = std::make_shared<RZHotelPriceTableViewCell>();
        // The button and the row both lead to actionAvailability(), but only a tap on the row logs
        // the event. The handler is attached here and not in fill, which can run repeatedly for
        // the same cell.
        cell->changeCheckinButton()->onTap([this] { actions_.actionAvailability(); });
        return cell;
    };
    const auto fill = [this](RZHotelPriceTableViewCell &cell) {
        cell.setTravelPurpose(data_.stay()->searchOptions()->travelPurpose());
        cell.setupCell(hotel(), data_.priceFreshness());
    };
    const auto openRooms = [this](auto &) {
        EventLog::skrell("open_availability_page");
        actions_.actionAvailability();
    };
    return rowWith<RZHotelPriceTableViewCell>({
        .make = make,
        .fill = fill,
        .didSelect = openRooms,
    });
}

// Makes both variants of the row, of which at most one is shown. Variant 0 makes showsList false,
// so isWanted(false) is true and isWanted(true) false; from variant 1 on it is the other way
// round. In that second case a hotel without benefit types shows neither row.
HotelPageTable::Rows HotelPageRows::lumaroBenefitsRows() const
{
    // The benefits arrive with the offers, when the rows already exist.
    const auto isWanted = [this](bool asList) {
        constexpr std::string_view experiment = "lumaro_freebies_become_benefits_iphone";
        // Hotels without freebies leave before the experiment is touched, so neither
        // trackVariant() nor trackStage() is called for them.
        if (!RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel()))
            return false;
        const bool showsList = trackVariant(experiment) >= 1;
        trackStage(1, experiment);
        return showsList == asList;
    };
    const auto make = [] {
        auto cell = std::make_shared<RZBenefitsCell>();
        cell->setBenefitsViewInsets(pageRowInsets);
        return cell;
    };
    return {
        rowWith<RZHotelLumaroBenefitsCell>({
            .isShown = [isWanted] { return isWanted(false); },
            .fill = [this](auto &cell) { cell.setHotel(hotel()); },
        }),
        rowWith<RZBenefitsCell>({
            .isShown = [=, this] { return isWanted(true) && !benefitTypes(hotel()).empty(); },
            .make = make,
            .fill = [this](auto &cell) { cell.setBenefitItemViewTypes(benefitTypes(hotel())); },
        }),
    };
}

HotelPageRows::Row HotelPageRows::datesRow() const
{
    // The two callbacks open the same date picker and differ only in whether it starts with
    // check-in or check-out.
    const auto make = [this] {
        return std::make_shared<CheckInDateCell>([this] { actions_.showDateMenu(true); },
                                                 [this] { actions_.showDateMenu(false); });
    };
    return rowWith<CheckInDateCell>({.make = make, .fill = &CheckInDateCell::setupCell});
}

// Reviews

HotelPageTable::Rows HotelPageRows::reviewsRows() const
{
    const auto openReviews = [this](auto &) { actions_.actionReviews(); };
    // showsReviewsWithoutScore() picks between the two when business reviews aren't shown: a hotel
    // listed without a score gets the row with the count, any other the row with the score.
    return {
        rowWith<HotelReviewScoreCell>({
            .isShown = [this] { return !showsBusinessReviews() && !showsReviewsWithoutScore(hotel()); },
            .fill = [this](auto &cell) { cell.updateFromHotel(data_.hotel()); },
            .didSelect = openReviews,
        }),
        rowWith<RZNoReviewScoreTableViewCell>({
            .isShown = [this] { return !showsBusinessReviews() && showsReviewsWithoutScore(hotel()); },
            .fill = [this](auto &cell) { cell.setReviewCount(hotel().reviewCount); },
            .didSelect = openReviews,
        }),
    };
}

HotelPageRows::Row HotelPageRows::reviewYourStayRow() const
{
    const auto make = [this] {
        auto cell = std::make_shared<RZReviewYourStayTableViewCell>();
        cell->tapHandler = [this] { reviewYourStay_.openReviewForm(); };
        return cell;
    };
    const auto fill = [this](RZReviewYourStayTableViewCell &cell) {
        cell.setGuestName(signedInProfile().firstName);
        cell.setHotelName(hotel().name);
        cell.setShowsThankYou(reviewYourStay_.isReviewed());
    };
    // Called as the row is made and not from isShown, which only reads the result and can be asked
    // many times.
    reviewYourStay_.load(hotel());
    return rowWith<RZReviewYourStayTableViewCell>({
        .isShown = [this] { return reviewYourStay_.hasInvitation(); },
        .make = make,
        .fill = fill,
    });
}

HotelPageRows::Row HotelPageRows::businessReviewsRow() const
{
    return rowWith<RZHotelReviewScoreCell>({
        .isShown = [this] { return showsBusinessReviews(); },
        .fill = [this](auto &cell) { cell.configureCellForHotel(hotel()); },
        .didSelect = [this](auto &) { actions_.actionBusinessReviews(); },
    });
}

// Links to other screens

HotelPageRows::Row HotelPageRows::linkRow(const Link &link) const
{
    // The link is captured by value: callers pass a temporary, which is gone by the time the row
    // is asked for its title or tapped, and a captured reference would dangle.
    return rowWith<HotelLinkCell>({
        .isShown = [link] { return !link.title().isEmpty(); },
        .make = [link] { return std::make_shared<HotelLinkCell>(link.icon); },
        .fill = [link](auto &cell) { cell.setTitle(link.title(), link.glyphs()); },
        .didSelect = [link](auto &) { link.action(); },
    });
}

HotelPageRows::Row HotelPageRows::businessFacilitiesRow() const
{
    return linkRow({
        .icon = IconGlyph::businessBriefcase,
        .title = [] { return translatedStringForTag("ios_bb_hp_facilities"); },
        .action = [this] { actions_.actionBusinessFacilities(); },
    });
}

HotelPageRows::Row HotelPageRows::shareWechatRow() const
{
    // Returning an empty title is how linkRow() is told to hide the row, so the offer is checked
    // anew whenever the title is read.
    const auto title = [] {
        const bool isOffered = RZWechatShare::shouldShowWechatShareOption();
        return isOffered ? translatedStringForTag("ios_hp_send_wechat_friend_chat_zhcn") : QString();
    };
    return linkRow({.icon = IconGlyph::conversation, .title = title, .action = [this] { shareByWechat(hotel()); }});
}

HotelPageRows::Row HotelPageRows::facilitiesRow() const
{
    // The glyphs accompany the title only in Chinese, Japanese and Korean; in other languages the
    // title stands alone.
    const auto icons = [this] {
        return ResvanaI18N::currentLanguageCode().isCJK() ? topFacilityIconsString(hotel()) : QString();
    };
    // The row needs only a title to appear; the details behind it are checked at the tap, where
    // actionFacilities() can wait for them.
    return linkRow({
        .icon = IconGlyph::roomService,
        .title = [this] { return facilitiesTitle(hotel()); },
        .action = [this] { actions_.actionFacilities(); },
        .glyphs = icons,
    });
}

HotelPageRows::Row HotelPageRows::policiesRow() const
{
    return linkRow({
        .icon = IconGlyph::key,
        .title = [this] { return policiesTitle(hotel()); },
        .action = [this] { actions_.actionPolicies(); },
    });
}

HotelPageRows::Row HotelPageRows::bestPriceGuaranteeRow() const
{
    // No offer gives an empty title and so hides the row, as for sharing. Being offline is left to
    // the action, which then does nothing.
    const auto title = [] {
        const bool isOffered = RZBestPriceGuarantee::shouldDisplayGuarantee();
        return isOffered ? translatedStringForTag("best_price_guarantee") : QString();
    };
    return linkRow(
        {.icon = IconGlyph::priceTag, .title = title, .action = [this] { actions_.actionShowBestPriceGuarantee(); }});
}

HotelPageRows::Row HotelPageRows::importantInformationRow() const
{
    // Row and screen both take the title from importantDescription(), so whatever leaves it empty
    // also takes away the way to the screen.
    return linkRow({
        .icon = IconGlyph::info,
        .title = [this] { return importantDescription(hotel()).title; },
        .action = [this] { actions_.actionImportantInformation(); },
    });
}

HotelPageRows::Row HotelPageRows::loadingRow() const
{
    // Only the descriptions decide about this row; awaited photos are signalled in the gallery
    // cell instead. It goes away once data_ no longer awaits the descriptions.
    return rowWith<RZActivityIndicatorTableViewCell>({
        .isShown = [this] { return data_.awaits(HotelPageData::Descriptions); },
        .fill = [](auto &cell) { cell.activityIndicatorView()->startAnimating(); },
    });
}
