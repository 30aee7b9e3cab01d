/*
 * Builds the tablet's reservation form out of sections that share one reservation, and passes
 * requests between them. Editable sections get this object as their root, so a change in one
 * reaches the others, and the focus moves along a fixed chain of four sections. Loading first
 * chooses which card sections to offer; each later choice between them sets the reservation's card
 * up anew. Validation asks the contact fields and the cards, while saving goes to every section
 * that can write to the reservation.
 */
#include "iPadUI/Reserving/RZResvanaProcessDataSource.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Form/FormOptions.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "UI/Payment/Schedule/RZPaymentScheduleDataSource.h"
#include "UI/StaySummary/Loyalty/RZResvanaProcessLumaroBenefitsDataSource.h"
#include "iPadUI/Reserving/Overview/PaymentScheduleRows.h"
#include "iPadUI/Reserving/Overview/RZResvanaOverviewReinforcementMessagesRedesignDataSource.h"
#include "iPadUI/Reserving/Payment/RZAddCreditCardDataSource.h"
#include "iPadUI/Reserving/Payment/RZCreditCardsDataSource.h"
#include "iPadUI/Reserving/Payment/RZCreditCardsSegmentedDataSource.h"
#include "iPadUI/Reserving/Rooms/RZResvanaRoomsDataSource.h"
#include "iPadUI/Reserving/Sections/RZCheckinDataSource.h"
#include "iPadUI/Reserving/Sections/RZCommentsDataSource.h"
#include "iPadUI/Reserving/Sections/RZPurposeOfTripDataSource.h"
#include "iPadUI/Reserving/Sections/RZResvanaProgressDataSource.h"
#include "iPadUI/Reserving/Sections/RZTermsAndConditionsDataSource.h"
#include "iPadUI/Reserving/Sections/RZUserFieldsDataSource.h"

#include <numeric>

// Counts the sections at the moment of the call, so it matters whether it runs before or after a
// load. A source with three sections gives {0, 1, 2}.
static std::vector<int> allSectionsOf(RZDataSource &source)
{
    std::vector<int> sections(size_t(source.numberOfSections()));
    std::iota(sections.begin(), sections.end(), 0);
    return sections;
}

template <class Section>
std::shared_ptr<Section> RZResvanaProcessDataSource::makeSection(const QString &title)
{
    auto section = std::make_shared<Section>(resvana_);
    // Without a title the section keeps its own, as the cards section does, which sets it in its
    // constructor.
    if (!title.isEmpty())
        section->setTitle(title);
    if constexpr (std::derived_from<Section, RZEditableDetailsDataSource>)
        section->setRootDataSource(this);
    return section;
}

RZResvanaProcessDataSource::RZResvanaProcessDataSource(std::shared_ptr<Resvana> stay)
    : resvana_(std::move(stay)),
      overview_(makeSection<RZResvanaOverviewWithScheduleDataSource>(translatedStringForTag("check_resvana_details"))),
      userFields_(makeSection<RZUserFieldsDataSource>(translatedStringForTag("contact_information"))),
      rooms_(makeSection<RZResvanaRoomsDataSource>()), comments_(makeSection<RZCommentsDataSource>()),
      storedCards_(makeSection<RZCreditCardsDataSource>()), newCard_(makeSection<RZAddCreditCardDataSource>()),
      cards_(makeSection<RZCreditCardsSegmentedDataSource>())
{
    overview_->setOverviewDelegate(this);
    // Selecting the new card triggers the observer set in chooseCardMembers, which sets the card
    // up. After a refusal the choice is built again instead, and the stored cards drop out if none
    // is bookable.
    storedCards_->onLastCardGone(guarded(this, [this](bool isRefused) {
        if (!isRefused) // a card that is added later can still be chosen
            return cards_->setSelectedDataSource(newCard_);
        newCard_->reloadFields(); // they may show an earlier card
        chooseCardMembers();
    }));
    addSections();
}

void RZResvanaProcessDataSource::addSections()
{
    const Hotel &hotel = *resvana_->hotel();
    // The order of these calls is the order in the table. Two sources come before the benefits,
    // which puts them at index 2, the place where reloadRoomsAndPrices puts them back.
    addDataSource(std::make_shared<RZResvanaProgressDataSource>(*resvana_));
    addDataSource(std::make_shared<RZResvanaOverviewReinforcementMessagesRedesignDataSource>(resvana_, overview_));
    if (RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel)) {
        memberBenefits_ =
            makeSection<RZResvanaProcessLumaroBenefitsDataSource>(translatedStringForTag("hotel_lumaro_benefits_head"));
        addDataSource(memberBenefits_);
    }
    addDataSource(userFields_);
    if (asksForArrivalTime(hotel)) {
        // Set before the section is made, so that it can't start from an earlier hour.
        resvana_->hourOfArrival = 0;
        addDataSource(makeSection<RZCheckinDataSource>(translatedStringForTag("ios_rhpb_bp_arrival_time")));
    }
    addDataSource(makeSection<RZPurposeOfTripDataSource>(translatedStringForTag("ios_bp_purpose_of_the_trip")));
    addDataSource(rooms_);
    addDataSource(comments_);
    if (hasPaymentScheduleSection(hotel)) {
        paymentSchedule_ = std::make_shared<RZPaymentScheduleDataSource>(*resvana_);
        addDataSource(paymentSchedule_);
    }
    // Added for every hotel. Where no card is needed, chooseCardMembers leaves it without
    // children.
    addDataSource(cards_);
    addDataSource(makeSection<RZTermsAndConditionsDataSource>(translatedStringForTag("terms_and_conditions")));
}

// Loading

void RZResvanaProcessDataSource::loadContent()
{
    // Comes first, so that the load below finds the right card sections in place.
    chooseCardMembers();
    RZComposedDataSource::loadContent();
    notifyDidReloadData();
}

void RZResvanaProcessDataSource::forgetUser()
{
    removeDataSource(memberBenefits_);
    userFields_->forgetUser();
    rooms_->forgetUser();
    comments_->forgetUser();
}

void RZResvanaProcessDataSource::reloadRoomsAndPrices()
{
    // The offers with a member's benefits arrive only after signing in.
    constexpr int benefitsIndex = 2;
    // A removed section stays in memberBenefits_ and can be put back. The test of index 2 keeps a
    // second call from inserting it twice.
    if (!RZLumaroFreebiesHelper::freebiesAvailableForHotel(*resvana_->hotel()))
        removeDataSource(memberBenefits_);
    else if (memberBenefits_ && dataSourceAtIndex(benefitsIndex) != memberBenefits_)
        insertDataSource(memberBenefits_, benefitsIndex);
    // Reloading the whole table would end the editing of any field.
    notifyBatchUpdate([this] {
        overview_->resetContent();
        overview_->loadContent();
        overview_->notifySectionsRefreshed({0});
        // The table must hear of the old sections before the load and of the new ones after it, as
        // their number may change: from two sections to one it removes {0, 1} and inserts {0}.
        rooms_->notifySectionsRemoved(allSectionsOf(*rooms_));
        rooms_->loadContent();
        rooms_->notifySectionsInserted(allSectionsOf(*rooms_));
        comments_->loadContent();
    });
}

void RZResvanaProcessDataSource::chooseCardMembers()
{
    // Stops the observer first, since emptying and refilling the section can change the selection,
    // and selectedCardMemberDidChange would run halfway through. It is set again as the last step.
    cardMemberChanges_ = {};
    cards_->removeAllDataSources();
    resvana_->creditCard = nullptr;
    if (!shouldBookWithCCDetails(*resvana_->hotel()))
        return;
    const bool hasStoredCards =
        RZUserProfileService::instance().isAuthenticated() && !bookableStoredCreditCards(*resvana_).empty();
    // Called directly, as no observer is active yet that would do it for the first selection.
    initializeCreditCards(*resvana_, hasStoredCards);
    if (hasStoredCards)
        cards_->addDataSource(storedCards_);
    cards_->addDataSource(newCard_);
    cardMemberChanges_ = cards_->observe("selectedDataSource", [this] { selectedCardMemberDidChange(); });
}

void RZResvanaProcessDataSource::selectedCardMemberDidChange()
{
    userFields_->endEditingInForm();
    const bool usesStoredCard = cards_->selectedDataSource() == storedCards_;
    // The card is replaced before the fields load, or they would show the previous one.
    initializeCreditCards(*resvana_, usesStoredCard);
    if (usesStoredCard)
        storedCards_->loadContent();
    else
        newCard_->reloadFields();
}

void RZResvanaProcessDataSource::resvanaOverviewDataSourceDidLoadDirectPaymentDetails(
    const RZDirectPaymentDetails *details)
{
    if (paymentSchedule_)
        paymentSchedule_->updateDirectPaymentDetails(details);
}

// Submitting

void RZResvanaProcessDataSource::save()
{
    // Sections that don't write to the reservation fail the cast and are passed over. The cards
    // section hands the call to its selected child, so the other card section isn't saved.
    for (const auto &source : dataSources()) {
        if (auto *section = dynamic_cast<RZResvanaDataSourceMutating *>(source.get()))
            section->save();
    }
}

std::optional<RZFieldsValidating::Failure> RZResvanaProcessDataSource::validateFields()
{
    // A contact failure hides one in the card, so the user is led to one field at a time.
    const auto failure = userFields_->validateFields();
    return failure ? failure : cards_->validateFields();
}

bool RZResvanaProcessDataSource::refineInputForField(const Field &field)
{
    return userFields_->refineInputForField(field) || cards_->refineInputForField(field);
}

bool RZResvanaProcessDataSource::refineInputForFieldWithName(const QString &fieldName)
{
    return userFields_->refineInputForFieldWithName(fieldName) || cards_->refineInputForFieldWithName(fieldName);
}

// Between the sections

std::vector<RZEditableDetailsDataSource *>
RZResvanaProcessDataSource::editableSectionsExcept(const RZResvanaDataSource &sender) const
{
    std::vector<RZEditableDetailsDataSource *> sections;
    for (const auto &source : dataSources()) {
        // Leaving the sender out keeps its own change from coming back to it.
        if (auto *section = dynamic_cast<RZEditableDetailsDataSource *>(source.get()); section && section != &sender)
            sections.push_back(section);
    }
    return sections;
}

void RZResvanaProcessDataSource::editableDetailsDataSourceDidChangeResvanaDetail(
    RZResvanaDataSource &section, const std::shared_ptr<ResvanaDetailBase> &detail)
{
    for (RZEditableDetailsDataSource *other : editableSectionsExcept(section))
        other->didUpdateDetail(*detail);
}

std::shared_ptr<ResvanaDetailBase>
RZResvanaProcessDataSource::editableDetailsDataSourceResvanaDetailWithFieldName(RZResvanaDataSource &section,
                                                                                const QString &fieldName)
{
    for (const RZEditableDetailsDataSource *other : editableSectionsExcept(section)) {
        if (auto detail = other->detailWithFieldName(fieldName))
            return detail;
    }
    return nullptr;
}

RZResvanaProcessResponding *RZResvanaProcessDataSource::neighbourInChain(const RZResvanaProcessResponding &section,
                                                                         int step) const
{
    const std::array<RZResvanaProcessResponding *, 4> chain{userFields_.get(), rooms_.get(), comments_.get(),
                                                            cards_.get()};
    // The card sections are children of the cards section and not in the chain themselves, so they
    // ask as cards_, at index 3. From there step 1 gives 4 and thus null.
    const bool isCardMember = &section == storedCards_.get() || &section == newCard_.get();
    const auto found = std::ranges::find(chain, isCardMember ? cards_.get() : &section);
    const auto index = found - chain.begin() + step;
    // A section outside the chain is found at index 4, and step -1 would then lead to 3, a valid
    // index, so the test against end() is needed too.
    return found != chain.end() && index >= 0 && index < std::ssize(chain) ? chain[size_t(index)] : nullptr;
}

RZResvanaProcessResponding::Responder
RZResvanaProcessDataSource::nextResponderForResponding(const RZResvanaProcessResponding &asker)
{
    RZResvanaProcessResponding *next = neighbourInChain(asker, 1);
    return next ? next->nextResponderForResponding(*this) : std::nullopt;
}

RZResvanaProcessResponding::Responder
RZResvanaProcessDataSource::previousResponderForResponding(const RZResvanaProcessResponding &asker)
{
    RZResvanaProcessResponding *previous = neighbourInChain(asker, -1);
    return previous ? previous->previousResponderForResponding(*this) : std::nullopt;
}
