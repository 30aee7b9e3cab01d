/*
 * Turns one room offer into the ordered list of table rows that describes it. The build step runs
 * the add functions in display order, and they read the room, the options and the layout and
 * append to one shared list. Plain texts go through a helper that drops blank ones, so callers
 * needn't check for missing data. Rows that react to a tap carry a function bound to the screen's
 * actions. The order of calls matters for more than looks, because the last step may attach an
 * experiment to the row before it.
 */
#include "UI/RoomInfo/RoomInfoRows.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZBestPriceGuarantee.h"
#include "Core/Rooms/FreeCancellationDateFormatter.h"
#include "Core/Rooms/RoomInfoTexts.h"
#include "Core/Rooms/RoomTexts.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "UI/BedConfigurations/RoomBedConfigurationsCell.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/Benefits/RZBenefitsCell.h"
#include "UI/PropertyPage/Photos/GalleryCell.h"
#include "UI/RoomInfo/Cells/RZRoomInfoDirectBookCell.h"
#include "UI/RoomInfo/Cells/RZRoomInfoLumaroBenefitsCell.h"
#include "UI/RoomInfo/Cells/RoomInfoTextCell.h"
#include "UI/RoomInfo/Cells/RoomThumbnailsCell.h"
#include "UI/Rooms/Cells/FreeCancellationCell.h"
#include "UI/Rooms/Cells/RZRoomTitleTableViewCell.h"
#include "UI/Rooms/Texts/RoomFacilityTexts.h"

// Keeps references only: the route and the room it points to at this moment must last until
// build() returns, and the room must not be null.
RoomInfoRows::RoomInfoRows(const RoomInfoRoute &subject, RoomInfoPresentationOptions options, RoomInfoLayout layout,
                           RoomInfoActions &actions)
    : subject_(subject), room_(*subject.room), options_(options), layout_(layout), actions_(actions)
{
}

// Works only on an rvalue, because it moves the finished rows out and leaves the builder spent.
std::vector<RoomInfoRow> RoomInfoRows::build() &&
{
    if (options_.title && !isPhoneLayout())
        addTitle();
    if (options_.details)
        addPhotos();
    if (options_.showsAnything())
        addDomesticRateNotice();
    // The phone has its reserve button among the rows. The tablet has it in a bar below the table,
    // so it gets no such row.
    if (options_.policies && isPhoneLayout())
        addReserveRows();
    if (options_.details && !isPhoneLayout())
        addText({}, room_.roomDescription);
    // The benefits, the bonus and the room size don't depend on the options; those functions test
    // their own conditions.
    addLumaroBenefits();
    if (options_.bedChooser && BedPreference::userCanSelectBedConfiguration(room_))
        rows_.push_back({std::make_shared<RoomBedConfigurationsCell>(BedPreference(subject_.stay, subject_.room))});
    if (options_.details)
        addIncludedExcludedCellsIfApplicable();
    addBonus();
    if (options_.policies)
        addPolicies();
    if (options_.details) {
        if (isPhoneLayout())
            addText(translatedStringForTag("room_description"), room_.roomDescription);
        addText(translatedStringForTag("room_max_persons"), maxPersonsText(room_));
        addFacilities();
        addText(translatedStringForTag("mobile_option_bedding"), beddingOptionsText(room_));
    }
    // Must stay last, since on a phone it marks whichever row was added before it.
    addRoomSize();
    return std::move(rows_);
}

void RoomInfoRows::addText(const QString &title, const QString &text)
{
    // Trimming is only for the test, so a text of spaces adds no row while other texts keep their
    // spacing.
    if (!text.trimmed().isEmpty())
        rows_.push_back({std::make_shared<RoomInfoTextCell>(title, text)});
}

void RoomInfoRows::addPolicy(HotelPolicyType type, const QString &title)
{
    if (const HotelPolicy *policy = room_.policyForType(type))
        addText(title, policy->text);
}

void RoomInfoRows::addTitle()
{
    const auto cell = std::make_shared<RZRoomTitleTableViewCell>();
    cell->roomTitleLabel()->setText(room_.name);
    cell->setOccupancy(room_.maxPersons, room_.maxChildren, false);
    rows_.push_back({cell});
}

void RoomInfoRows::addPhotos()
{
    const std::vector<PhotoURL> &photos = isPhoneLayout() ? room_.pictureFullURLs : room_.picture60URLs;
    if (photos.empty())
        return;
    // Still takes the photo's index. The gallery supplies the tapped one, while the tablet's
    // thumbnail row binds 0 and so opens the first photo.
    const auto openPhoto = std::bind_front(&RoomInfoActions::actionPicturesFromIndex, &actions_);
    if (!isPhoneLayout())
        return rows_.push_back({std::make_shared<RoomThumbnailsCell>(photos), std::bind_front(openPhoto, 0)});
    const auto cell = std::make_shared<GalleryCell>();
    cell->configureWithImageURLs(photos);
    cell->onTapPhoto(openPhoto);
    rows_.push_back({cell});
}

void RoomInfoRows::addDomesticRateNotice()
{
    // The variant is asked for only if the room has a domestic rate; variant 0 shows no notice.
    if (!room_.isDomesticRate || trackVariant(tagForDevice("cn_domestic_rate")) == 0)
        return;
    const auto cell =
        std::make_shared<RoomInfoTextCell>(translatedStringForTag("ios_hp_bp_loc_reservation_only_chinese_id"));
    cell->titleLabel().setTextColor(resvanaGrayColor());
    cell->titleLabel().setTextAlignment(TextAlignment::Center);
    cell->setBackgroundColor(resvanaGrayColor05());
    rows_.push_back({cell});
}

void RoomInfoRows::addReserveRows()
{
    using Button = RZRoomInfoDirectBookCell::Button;
    // The first match wins: with the button wanted, an offer that can't be reserved gives
    // NotAvailable even while rooms are being added.
    const Button button = !options_.bookButton ? Button::Hidden
        : !actions_.canReserve()               ? Button::NotAvailable
        : actions_.addingRooms()               ? Button::AddRoom
                                               : Button::Reserve;
    rows_.push_back({std::make_shared<RZRoomInfoDirectBookCell>(
        *subject_.stay, room_, button, std::bind_front(&RoomInfoActions::directBookButtonTapped, &actions_))});

    if (!RZBestPriceGuarantee::shouldDisplayGuarantee())
        return;
    const auto cell = std::make_shared<RoomInfoTextCell>(translatedStringForTag("usp_best_price"));
    cell->titleLabel().setTextColor(resvanaNavyBlueColor03());
    cell->setSelectionStyle(UITableViewCellSelectionStyle::Default);
    cell->installDisclosureIndicator();
    rows_.push_back({cell, std::bind_front(&RoomInfoActions::actionBestPrice, &actions_)});
}

void RoomInfoRows::addLumaroBenefits()
{
    const Hotel *hotel = subject_.hotel.get();
    // Without a hotel there is no row, even for a room that is a deal itself, because both kinds
    // of cell need the hotel.
    if (!hotel || !(RZLumaroFreebiesHelper::freebiesAvailableForHotel(*hotel) || room_.isLumaroDeal))
        return;
    if (trackVariant(lumaroBenefitsExperiment) == 0)
        return rows_.push_back({std::make_shared<RZRoomInfoLumaroBenefitsCell>(room_, *hotel)});
    const auto cell = std::make_shared<RZBenefitsCell>();
    cell->setBenefitsViewInsets({8, 15, 8, 15});
    cell->setBenefitItemViewTypes(benefitTypes(*hotel));
    rows_.push_back({cell});
}

void RoomInfoRows::addIncludedExcludedCellsIfApplicable()
{
    addPolicy(HotelPolicyType::SummaryIncluded, translatedStringForTag("room_info_included"));
    addPolicy(HotelPolicyType::SummaryExcluded, translatedStringForTag("room_info_excluded"));
}

void RoomInfoRows::addBonus()
{
    RZBonusManager &bonus = RZBonusManager::sharedInstance();
    if (bonus.bonusProgramInnerExperimentEnabledForTravelPurpose(subject_.stay->searchOptions()->travelPurpose()))
        addText(bonus.program()->pointName(), bonus.bonusStringForRoom(room_));
}

void RoomInfoRows::addPolicies()
{
    addPolicy(HotelPolicyType::Prepay, translatedStringForTag("POLICY_PREPAY"));
    if (room_.refundable && !isPhoneLayout())
        addFreeCancellation();
    addPolicy(HotelPolicyType::Cancellation, translatedStringForTag("POLICY_CANCELLATION"));
    // The policy decides whether there is a row, and the room's own meal plan, if not empty,
    // replaces the policy's text. A meal plan without the policy shows nothing.
    if (const HotelPolicy *meals = room_.policyForType(HotelPolicyType::MealPlan))
        addText(translatedStringForTag("POLICY_HOTEL_MEALPLAN"),
                room_.mealPlan.isEmpty() ? meals->text : room_.mealPlan);
}

void RoomInfoRows::addFreeCancellation()
{
    // Without a valid deadline the row only says that free cancellation is included.
    const QString text = room_.refundableUntil.isValid() ? FreeCancellationDateFormatter::freeCancellationStringForDate(
                                                               room_.refundableUntil, orEmpty(subject_.stay->hotel()))
                                                         : translatedStringForTag("ios_hp_free_cancel_included");
    const auto cell = std::make_shared<FreeCancellationCell>();
    cell->setAttributedTitle({text, {.font = resvanaSubtitleMedium(), .color = resvanaGreenColor()}});
    rows_.push_back({cell});
}

void RoomInfoRows::addFacilities()
{
    constexpr std::string_view experiment = "ri_show_room_facilities_as_list";
    if (room_.facilities.isEmpty())
        return;
    const auto cell =
        std::make_shared<RoomInfoTextCell>(translatedStringForTag("room_facilities"), facilitiesString(room_));
    // Variant 0 keeps the running text given to the constructor, 1 replaces it with a check-marked
    // list and other values with a bulleted one.
    if (const int variant = trackVariant(experiment); variant != 0) {
        const FacilityGlyph glyph = variant == 1 ? FacilityGlyph::Checkmark : FacilityGlyph::Bullet;
        cell->subtitleLabel().setAttributedText(facilitiesAsListWithGlyphType(room_, glyph));
    }
    rows_.push_back({.cell = cell, .experiments = {experiment}});
}

void RoomInfoRows::addRoomSize()
{
    constexpr std::string_view experiment = "ri_show_room_size";
    // In variant 0 the phone has no size row that could report the experiment, so the row before
    // it does. If that is the facilities row, it then carries two experiments. The check for
    // emptiness is needed because back() is undefined on an empty vector.
    if (isPhoneLayout() && !rows_.empty())
        rows_.back().experiments.push_back(experiment);
    // A surface of 0 means no row. The tablet shows the size without asking for a variant.
    if (room_.surface > 0 && (!isPhoneLayout() || trackVariant(experiment) != 0))
        addText(translatedStringForTag("ios_room_size_title"), surfaceSizeWithSymbolString(room_));
}
