/*
 * Turns the data of a property into the rows of the business summary, with one public function for
 * each section. Each call builds a new list, so a caller that wants newer data or another language
 * calls again. Rows without data are left out, and their positions vary from hotel to hotel; the
 * type of a row is what identifies it. Whether a row has an accessory matters beyond its looks,
 * because the cell presents a row without one as a link.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRows.h"

#include "Core/DataModel/Hotel/BusinessFacilities.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"
#include "Core/DataModel/Policies/HotelPolicies.h"
#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/DataModel/Reviews/ReviewerTexts.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Reviews/ReviewScoreBreakdown.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/StringUtilities.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

using enum RZBusinessSummaryRowType;

namespace {

// The icon is text, its name set in the font of resvanaFontWithSize(). It can therefore stand
// among words in one string, as in sampleReviewRow().
AttributedString glyph(const QString &name, const QColor &color = resvanaGrayColor03(), double size = 24)
{
    return {name, {resvanaFontWithSize(size), color}};
}

// The score itself takes the place of the icon. A missing text leaves no blank line in the
// subtitle, since empty parts are dropped before joining.
BusinessSummaryRow scoreRow(const Hotel &hotel)
{
    return {BusinessScore,
            businessJudgementString(hotel),
            joinedNonEmpty({translatedStringForTag("hp_business_reviews_score"),
                            pluralizedStringForTag("hp_business_reviews_score_based", hotel.businessReviewCount)},
                           "\n"),
            {withOneDecimal(hotel.businessReviewScore), {resvanaTitleBold(), resvanaGrayColor03()}}};
}

// Gives one line for each question that business customers have scored, in the order of
// criteriaNames(). A score of 8.1 for a question named "Location" becomes "8.1 Location". The
// result is empty if there are no such scores, and the caller then leaves out the row.
QString breakdownLines(const ReviewScoreBreakdown &breakdown)
{
    const auto scores = breakdown.scoreBreakdownByReviewerType().value(BusinessCustomersType);
    QStringList lines;
    for (const QString &question : breakdown.criteriaNames()) {
        // A question without a score is skipped, so that it isn't shown as zero.
        if (scores.contains(question))
            lines << withOneDecimal(scores[question]) + u' ' + question;
    }
    return lines.join(u'\n');
}

// The subtitle holds the pros and then the cons, each on its own line behind its own icon. A
// review with neither still gets its row, with an empty subtitle.
BusinessSummaryRow sampleReviewRow(const Hotel &hotel, const HotelReview &review)
{
    AttributedString opinion;
    const auto add = [&opinion](const QString &text, const QString &icon, const QColor &color) {
        if (text.isEmpty())
            return;
        // The line break depends on what is already there and not on which part is added, so a
        // review with cons alone doesn't begin with an empty line.
        if (!opinion.isEmpty())
            opinion.append(QStringLiteral("\n"));
        // This icon stands inside the text, so it starts from size 12 and not from the 24 of an
        // accessory.
        opinion.append(glyph(icon, color, scaledFontSizeForSize(12)));
        opinion.append(u' ' + text);
    };
    add(review.pros, "agood", resvanaGreenColor03());
    add(review.cons, "aaverage", resvanaGrayColor03());
    // The 1 is the count that selects the plural form; the values after it fill the text.
    return {SampleReview,
            pluralizedStringForTag("hp_business_reviews_sample", 1, shownReviewerName(review), review.country.name(),
                                   hotel.localizedName(), withOneDecimal(review.scoreOutOf10())),
            opinion, glyph("reviews")};
}

// The accessory is left empty on purpose: that makes the cell show a disclosure indicator and
// react to a touch. The words are in the subtitle, as only that can carry its own style.
BusinessSummaryRow readAllReviewsRow()
{
    ParagraphStyle trailing;
    // Right is the trailing side in left-to-right languages only, so the alignment is mirrored for
    // the others.
    trailing.alignment = mirroredTextAlignment(TextAlignment::Right);
    return {ReadAllReviews,
            {},
            {translatedStringForTag("hp_business_reviews_read_more"),
             {.font = resvanaSubtitleMedium(), .color = resvanaBrightBlueColor(), .paragraphStyle = trailing}}};
}

} // namespace

// The badges are independent of each other, so the list has no, one or two rows.
std::vector<BusinessSummaryRow> reinforcementRows(const Hotel &hotel)
{
    std::vector<BusinessSummaryRow> rows;
    if (hotel.hasBusinesBookersBadge) {
        rows.push_back({GreatForBusiness, translatedStringForTag("ios_great_for_business"),
                        translatedStringForTag("bb_ios_sr_business_traveller_good_fit"),
                        glyph("bb-frube", businessBookersColor(), 16)});
    }
    if (hotel.hasBadgeHotelOfTheYear) {
        rows.push_back({AwardWinning, translatedStringForTag("ios_award_winning"),
                        translatedStringForTag("ios_badge_hotel_of_the_year"), glyph("trophy", resvanaYellowColor())});
    }
    return rows;
}

// The list is never empty, because the link at its end doesn't depend on the hotel's data.
// RZHotelBusinessReviewsDataSource calls this at once and again when the breakdown has loaded, so
// a breakdown that is still missing must be an ordinary case.
std::vector<BusinessSummaryRow> businessReviewRows(const Hotel &hotel)
{
    std::vector<BusinessSummaryRow> rows;
    // The limit itself is excluded: 3.0 gives no row, 3.1 does. A score of zero is left out in the
    // same way.
    if (hotel.businessReviewScore > 3)
        rows.push_back(scoreRow(hotel));
    // A missing breakdown and one without scores from business customers both end as an empty
    // text, and neither gives a row.
    if (const QString lines = hotel.reviewScoreBreakdown ? breakdownLines(*hotel.reviewScoreBreakdown) : QString();
        !lines.isEmpty())
        rows.push_back(
            {ScoreBreakdown, translatedStringForTag("hp_business_reviews_score_breakdown"), lines, glyph("graph")});
    if (hotel.bestReview)
        rows.push_back(sampleReviewRow(hotel, *hotel.bestReview));
    rows.push_back(readAllReviewsRow());
    return rows;
}

// The experiment affects the colours alone. Variant 0 has navy blue text and icons, any other has
// two grays; the rows and their order are the same.
std::vector<BusinessSummaryRow> amenityRows(const Hotel &hotel)
{
    const bool inBusinessSummaryExperiment = trackVariant("bb_hp_business_summary_iphone") != 0;
    const QColor textColor = inBusinessSummaryExperiment ? resvanaGrayColor01() : resvanaNavyBlueColor();
    const QColor iconColor = inBusinessSummaryExperiment ? resvanaGrayColor03() : resvanaNavyBlueColor();
    std::vector<BusinessSummaryRow> rows;
    for (const QString &icon : businessFacilitiesForHotel(hotel, true)) {
        rows.push_back({Amenity,
                        titleForBBFacilityIcon(hotel, icon),
                        {descriptionForBBFacilityIcon(hotel, icon), {.color = textColor}},
                        glyph(icon, iconColor)});
    }
    return rows;
}

// Each group of related facts becomes one row with a line for each fact. The groups appear in the
// order of the calls to add().
std::vector<BusinessSummaryRow> finePrintRows(const Hotel &hotel)
{
    std::vector<BusinessSummaryRow> rows;
    const auto add = [&rows](RZBusinessSummaryRowType type, TranslationTag title, const QString &icon,
                             const QStringList &lines) {
        // Empty lines are dropped first, and a row with no text left isn't added. A hotel that
        // states only its check-in time gets one line, and a hotel that states neither time gets
        // no row.
        if (const QString text = joinedNonEmpty(lines, "\n"); !text.isEmpty())
            rows.push_back({type, translatedStringForTag(title), text, glyph(icon)});
    };
    // An empty time must stay empty. With a label in front it would count as text, and add() would
    // show a row of labels without times.
    const auto labelledTime = [](TranslationTag label, const QString &time) {
        return time.isEmpty() ? time : labelled(translatedStringForTag(label), time);
    };
    const auto policy = [&hotel](HotelPolicyType type) { return policyOfType(hotel, type); };
    constexpr qint64 importantInformation = 7;
    const auto important = hotel.descriptions.find(importantInformation);

    add(CheckInOut, "check_in_out_times"_tag, "checkin-alt",
        {labelledTime("check_in"_tag, checkInString(hotel)), labelledTime("check_out"_tag, checkOutString(hotel))});
    add(AcceptedCards, "accepted_creditcards"_tag, "doublesidecard",
        {AcceptedCreditCardsFormatting::acceptedCreditCardsStringForCreditCardTypes(payableCreditCards(hotel))});
    add(PrepayAndCancellation, "prepay_and_cancelling"_tag, "check-alt",
        {policy(HotelPolicyType::Prepay), policy(HotelPolicyType::Preauthorize)});
    add(IncludedExcluded, "included_excluded"_tag, "check-alt",
        {policy(HotelPolicyType::SummaryIncluded), policy(HotelPolicyType::SummaryExcluded),
         policy(HotelPolicyType::ExtraCharges)});
    // The entry may be absent, so the iterator is checked before it is read. A text of nothing but
    // white space is trimmed to an empty one, which add() drops.
    if (important != hotel.descriptions.end())
        add(ImportantInfo, "important_info"_tag, "exclamation", {important->second.trimmed()});
    return rows;
}
