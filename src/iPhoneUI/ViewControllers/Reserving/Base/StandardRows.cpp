/*
 * Builds the groups of rows that reservation forms share. The functions keep no state of their
 * own: on each call they read the banker, the reservation or the shared bonus manager and return a
 * fresh list.
 */
#include "iPhoneUI/ViewControllers/Reserving/Base/StandardRows.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/Localization/TranslationTag.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Reserving/RZBanker.h"
#include "FoundationExtensions/Sequences.h"

static std::shared_ptr<ResvanaDetail> linkRow(TranslationTag name, const QUrl &url,
                                              const std::shared_ptr<Resvana> &stay)
{
    auto row = std::make_shared<ResvanaDetail>(
        ResvanaDetail::Definition{.fieldName = name.text(), .type = ResvanaDetailType::Link, .isOptional = true}, stay);
    row->detailsUrl = url;
    return row;
}

ResvanaDetails newCardFields(const RZBanker &banker)
{
    // The cast shares ownership instead of copying, so a value entered in the form lands in the
    // very field object that the banker handed out.
    return mapped(banker.resvanaDetails(),
                  [](const RZBanker::Detail &field) { return std::static_pointer_cast<ResvanaDetail>(field); });
}

ResvanaDetails bonusProgramSection(const std::shared_ptr<Resvana> &stay)
{
    const RZBonusManager &manager = RZBonusManager::sharedInstance();
    // Has to come before the programme's name is read below, which dereferences program().
    if (!manager.program())
        return {};
    const auto points = ResvanaDetail::Definition::textRow(manager.bonusStringForResvana(*stay));
    const auto memberNumber =
        ResvanaDetail::Definition::textRow(manager.program()->programName(), ResvanaDetailType::Name);
    return {std::make_shared<ResvanaDetail>(points, stay), std::make_shared<ResvanaDetail>(memberNumber, stay)};
}

ResvanaDetails termsAndConditionsDetails(const std::shared_ptr<Resvana> &stay)
{
    const ResvanaDetail::Definition agreement{
        .fieldName = "resvana_terms_agree"_tag.text(), .type = ResvanaDetailType::Info, .isOptional = true};
    return {
        linkRow("privacy_statement"_tag, ServerURLFunctions::privacyPolicyPageURL(), stay),
        linkRow("resvana_terms"_tag, ServerURLFunctions::termsPageURL(), stay),
        std::make_shared<ResvanaDetail>(agreement, stay),
    };
}

// Only a reservation that has payment details and is fully paid according to them gives false.
// Without details the answer is true, and the null test must stay first because the second test
// dereferences them.
bool mustShowTextYouWillBeNotifiedBeforePayment(const Resvana &stay)
{
    return !stay.directPaymentDetails() || !stay.directPaymentDetails()->isFullyPaidAtResvana();
}
