/*
 * Works out from a Hotel which titles, texts and hints its page shows. The functions don't change
 * the property or depend on an order of calls; translations, the online state and experiment
 * variants also decide what they return.
 */
#include "Core/PropertyPage/HotelPageTexts.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/References/HotelDescriptionType.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static QString descriptionTypeName(qint64 id)
{
    const auto type = HotelDescriptionTypesCache::instance().forID(id);
    return type ? type->string() : QString();
}

// True only if the variant isn't 0 and the property's segment is other than `kNonResvanaHome`. The
// titles of facilities and policies both use it, so they change their wording together.
static bool avoidsTheWordHotel(const Hotel &hotel)
{
    return trackVariant("rhpb_ios_dehotelize_facilities_policies") != 0
        && orEmpty(hotel.resvanaHome).segment != ResvanaHome::kNonResvanaHome;
}

QString hotelPageTitle(const Hotel &hotel)
{
    // A missing type and a type without a name both lead to the general title.
    const QString type = hotel.type ? hotel.type->nameNominativeSingular() : QString();
    return type.isEmpty() ? translatedStringForTag("hotel_view_title") : startingWithCapital(type);
}

QString descriptionText(const Hotel &hotel)
{
    const bool isUnavailable = hotel.info.isEmpty() && !ApplicationServices::shared().online();
    return isUnavailable ? descriptionTypeName(shortDescriptionType) : hotel.info;
}

QString facilitiesTitle(const Hotel &hotel)
{
    return translatedStringForTag(avoidsTheWordHotel(hotel) ? "ios_facilities_at_the_property"_tag
                                                            : "hotel_facilities"_tag);
}

QString policiesTitle(const Hotel &hotel)
{
    return translatedStringForTag(avoidsTheWordHotel(hotel) ? "ios_policies_at_the_property"_tag
                                                            : "hotel_policies"_tag);
}

QString topFacilityIconsString(const Hotel &hotel)
{
    static const std::map<QChar, std::vector<qint64>> facilitiesByGlyph{
        {IconGlyph::pool, {103, 104, 119, 120, 121, 122, 148}},
        {IconGlyph::wifi, {107, 163}},
        {IconGlyph::parking, {2, 46, 52, 160, 161, 162}},
    };
    // One id of a list is enough for its glyph. Facilities 46 and 107 give the parking and Wi-Fi
    // glyphs, once each; their order is that of the map's keys, by character code, not that of the
    // table.
    QStringList glyphs;
    for (const auto &[glyph, ids] : facilitiesByGlyph) {
        if (std::ranges::any_of(ids, [&](qint64 id) { return hotel.facilities.contains(id); }))
            glyphs += glyph;
    }
    return glyphs.join(' ');
}

ImportantDescription importantDescription(const Hotel &hotel)
{
    constexpr qint64 importantInformationType = 7;
    if (hotel.descriptions.empty())
        return {};
    // The check above makes begin() valid here. HotelPageData erases the entry of
    // `shortDescriptionType` when descriptions arrive, so the fallback doesn't repeat the text
    // shown as `info`.
    const auto preferred = hotel.descriptions.find(importantInformationType);
    const auto &[type, text] = *(preferred != hotel.descriptions.end() ? preferred : hotel.descriptions.begin());
    return {type, descriptionTypeName(type), text};
}

bool highlightsChineseSpeakingStaff(const Hotel &hotel)
{
    // The variant is looked up last, thus only for users and properties that meet the other
    // conditions.
    static const QStringList chineseSpeakingCountries{"cn", "tw", "hk", "mo", "sg"};
    return ResvanaI18N::currentLanguageCode().isSimplifiedChinese() && hotel.speaksLanguage(LanguageCode("zh"), false)
        && !chineseSpeakingCountries.contains(city(hotel)->countryCode().code())
        && trackVariant("ios_china_hv_highlight_property_speaks_cn_iphone") != 0;
}

bool showsReviewsWithoutScore(const Hotel &hotel)
{
    return hotel.reviewCount > 0 && !hasEnoughReviews(hotel) && trackVariant("revc_no_review_score_iphone") != 0;
}

// False for a property that doesn't require a card at all: there is nothing to waive.
bool waivesCreditCardTonight(const Hotel &hotel)
{
    return hotel.ccRequired && !isCreditCardRequiredForTonight(hotel);
}
