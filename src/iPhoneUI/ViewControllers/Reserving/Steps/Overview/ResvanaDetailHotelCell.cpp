/*
 * Shows a stay in one cell, from the property's picture and address down to the total and the tax
 * warning. The constructor sets up the picture once and then calls update(), which builds the
 * other views anew from the stay and puts them in place of the previous summary. Blocks that don't
 * apply come as null and are dropped before the column is made. The stay is shared but only read
 * here, so the cell shows a change only after another call of update().
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/Overview/ResvanaDetailHotelCell.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/DataModel/Rooms/RZNumberOfRoomsFormatter.h"
#include "Core/Localization/AddressText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/Images/URLImageView.h"
#include "UI/Payment/Notices/RZNoCreditCardRequiredView.h"
#include "UI/StaySummary/SummaryLabel.h"
#include "UI/StaySummary/TaxWarningLabel.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Overview/OverviewPriceLines.h"

static constexpr double hotelPictureSize = 84;

static QString overviewAddress(const Hotel &hotel)
{
    return joinedAddress({hotel.localizedAddress(), orEmpty(district(hotel)).string(), hotel.localizedCityName()});
}

static QString locationReassuranceMessage(const Hotel &hotel)
{
    const float score = hotel.locationReviewScore;
    const QString text = withOneDecimal(score);
    // Both limits are exclusive and apply to the score itself, not to its one-decimal text: 9.1 is
    // excellent, 9 is still good, and 8 or less gives an empty string.
    if (score > 9)
        return localizedIosBpLocationExcellentWReviews(hotel.locationReviewCount, text);
    return score > 8 ? localizedIosBpLocationGoodWReviews(hotel.locationReviewCount, text) : QString();
}

static std::shared_ptr<UIView> noCardBadge(const Hotel &hotel)
{
    if (isCreditCardRequiredForTonight(hotel))
        return nullptr;
    auto badge = std::make_shared<RZNoCreditCardRequiredView>(hotel);
    badge->useGreenBackground(false);
    return badge;
}

ResvanaDetailHotelCell::ResvanaDetailHotelCell(std::shared_ptr<const Resvana> stay, Actions actions)
    : stay_(std::move(stay)), actions_(std::move(actions)), hotelPicture_(std::make_shared<URLImageView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setSeparatorInset({});
    // A cell that is itself an accessibility element hides its subviews from VoiceOver, and the
    // buttons in it couldn't be reached.
    setIsAccessibilityElement(false);
    setUpPicture();
    update();
}

void ResvanaDetailHotelCell::setUpPicture()
{
    const auto photo = std::make_shared<URLImage>(mainPicture150URL(*stay_->hotel()).URL);
    photo->setFilledSize({hotelPictureSize, hotelPictureSize});
    const UIImage placeholder = UIImage::named("placeholderroomsnew1");
    // Checked once, when the cell is made. Offline, the placeholder is also the default image, and
    // no activity indicator is shown for a picture that may not arrive.
    if (!ApplicationServices::shared().online()) {
        hotelPicture_->setDefaultImage(placeholder);
        hotelPicture_->setHidesActivityIndicator(true);
    }
    hotelPicture_->setPlaceholderImage(placeholder);
    hotelPicture_->setFill(true);
    hotelPicture_->setCornerRadius(4);
    hotelPicture_->setClipsToBounds(true);
    hotelPicture_->setPhoto(photo);
    hotelPicture_->loadImage();

    // An untitled button over the whole picture takes the taps, so VoiceOver depends on the text
    // set here.
    const auto button = std::make_shared<UIButton>();
    setAccessibilityText(*button, "ios_bp_show_photos");
    button->onTap(actions_.openPictures);
    addFillingSubview(*hotelPicture_, button);
    activate({hotelPicture_->width() == hotelPictureSize, hotelPicture_->height() == hotelPictureSize});
}

void ResvanaDetailHotelCell::update()
{
    const Hotel &hotel = *stay_->hotel();
    // With a price bar, the total is in that row.
    const bool showsTotal = trackVariant("bp_price_bar_phone") == 0;
    const auto roomLines = actions_.addRoom ? RoomLines::OnePerRoom : RoomLines::OnePerOffer;

    std::vector<std::shared_ptr<UIView>> blocks{
        makeHeader(),
        noCardBadge(hotel),
        makeDates(),
        std::make_shared<RZSeparatorView>(),
        overviewRoomLines(*stay_, roomLines),
        overviewLumaroDiscountLine(*stay_),
        makeAddRoomButton(showsTotal),
        overviewBonusLine(*stay_),
        showsTotal ? overviewTotalLine(*stay_) : nullptr,
        hotel.priceWarning.isEmpty() ? nullptr : std::make_shared<TaxWarningLabel>(hotel.priceWarning),
    };
    std::erase(blocks, nullptr);

    // Null only on the first call. Later the old summary has to go, or it would stay in the cell
    // with the new one. The new header already holds hotelPicture_ by then: a view has one
    // superview and moves when it is added to another, so the picture is kept and isn't loaded
    // again.
    if (summary_)
        summary_->removeFromSuperview();
    summary_ = columnOf(std::move(blocks), 12);
    addFillingSubview(*contentView(), summary_, {15, 15, 15, 15});
}

std::shared_ptr<UIView> ResvanaDetailHotelCell::makeHeader() const
{
    const Hotel &hotel = *stay_->hotel();
    const auto texts =
        columnOf({summaryLabel(hotel.localizedName(), resvanaHeader2()),
                  summaryLabel(overviewAddress(hotel), resvanaBody(), resvanaGrayColor01()),
                  summaryLabel(locationReassuranceMessage(hotel), resvanaBodyMedium(), resvanaGreenColor())},
                 5);
    return rowOf({hotelPicture_, texts}, 12, UIStackViewAlignment::Top);
}

std::shared_ptr<UIView> ResvanaDetailHotelCell::makeDates() const
{
    const auto dated = [](const QString &title, QDate day) {
        const QString text = weekdayDateText(day);
        return columnOf({summaryLabel(title, resvanaBodySmallerLight(), resvanaGrayColor()),
                         summaryLabel(text, resvanaSubtitleMedium())},
                        2);
    };
    auto dates = rowOf({dated(translatedStringForTag("check_in"), stay_->checkin()),
                        dated(translatedStringForTag("check_out"), stay_->checkout())},
                       12, UIStackViewAlignment::Top);
    // Equal widths keep the second date in the same place, however long the first one's text is.
    dates->setDistribution(UIStackViewDistribution::FillEqually);
    return dates;
}

std::shared_ptr<UIView> ResvanaDetailHotelCell::makeAddRoomButton(bool showsTotal) const
{
    if (!actions_.addRoom)
        return nullptr;
    const bool hasRoomsLeft =
        std::ranges::any_of(stay_->hotel()->rooms(), [&](const auto &room) { return canAddRoom(*stay_, *room); });
    // The variant is asked for only when no room can be added. Variant 0 then shows a disabled
    // button with one line. Any other variant allows two lines, or leaves the button out if the
    // total isn't shown in this cell.
    const bool isLastRoom = !hasRoomsLeft && trackVariant("bug_fix_bp_1_last_one_multiline_iphone") != 0;
    if (isLastRoom && !showsTotal)
        return nullptr;

    auto button = std::make_shared<UIButton>(UIButtonType::System);
    button->titleLabel()->setFont(resvanaSubtitleMedium());
    button->titleLabel()->setNumberOfLines(isLastRoom ? 2 : 1);
    button->setTitle(translatedStringForTag("ios_bp_add_another_room"));
    button->setTitleColor(resvanaBrightBlueColor());
    // The disabled state has its own title and color, so setEnabled() alone switches between the
    // offer of another room and the notice that none are left.
    button->setTitle(RZNumberOfRoomsFormatter::localizedNoRoomsLeftString(), StateDisabled);
    button->setTitleColor(resvanaRedColor(), StateDisabled);
    button->setEnabled(hasRoomsLeft);
    button->onTap(actions_.addRoom);
    // A minimum instead of a fixed height lets a title of two lines grow.
    activate({button->height() >= 32});
    return button;
}
