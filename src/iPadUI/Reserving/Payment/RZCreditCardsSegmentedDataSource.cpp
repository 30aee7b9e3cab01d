/*
 * Forwards the form's requests about focus, validation and saving to the selected card section,
 * looked up afresh through `shown()` each time, so nothing here has to follow a change of segment.
 * With no card section selected the requests are answered with nullopt or false, or do nothing.
 * The title, the footer and the header view belong to this class itself.
 */
#include "iPadUI/Reserving/Payment/RZCreditCardsSegmentedDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPadUI/Reserving/Payment/CardSection.h"
#include "iPadUI/Reserving/Payment/RZCreditCardsSegmentedHeaderView.h"

static const QString cardsHeaderID = "RZCreditCardsSegmentedDataSource-RZCreditCardsSegmentedHeaderView";

RZCreditCardsSegmentedDataSource::RZCreditCardsSegmentedDataSource(std::shared_ptr<const Resvana> stay)
    : stay_(std::move(stay))
{
    RZDataSource::setTitle(translatedStringForTag("creditcard_information"));
}

CardSection *RZCreditCardsSegmentedDataSource::shown() const
{
    // The cast turns both cases, no selection and a selected source of another type, into null, so
    // callers need one test.
    return dynamic_cast<CardSection *>(selectedDataSource().get());
}

void RZCreditCardsSegmentedDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    RZSegmentedDataSource::registerReusableViewsWithTableView(table);
    // The dequeue below asks for this identifier, so a change of one must reach the other.
    table.registerClassForHeaderFooterViewReuseIdentifier<RZCreditCardsSegmentedHeaderView>(cardsHeaderID);
}

std::shared_ptr<RZSegmentedHeaderView>
RZCreditCardsSegmentedDataSource::dequeueHeaderViewForTableView(UITableView &table)
{
    return table.dequeueReusableHeaderFooterViewWithIdentifier<RZSegmentedHeaderView>(cardsHeaderID);
}

QString RZCreditCardsSegmentedDataSource::tableViewTitleForFooterInSection(UITableView &, int)
{
    return creditcardUseMessage(*stay_);
}

RZResvanaProcessResponding::Responder
RZCreditCardsSegmentedDataSource::nextResponderForResponding(const RZResvanaProcessResponding &)
{
    // The section sees this object as the asker, not the one that asked first.
    return shown() ? shown()->nextResponderForResponding(*this) : std::nullopt;
}

RZResvanaProcessResponding::Responder
RZCreditCardsSegmentedDataSource::previousResponderForResponding(const RZResvanaProcessResponding &)
{
    return shown() ? shown()->previousResponderForResponding(*this) : std::nullopt;
}

RZResvanaProcessResponding::Responder RZCreditCardsSegmentedDataSource::currentResponder() const
{
    return shown() ? shown()->currentResponder() : std::nullopt;
}

void RZCreditCardsSegmentedDataSource::setCurrentResponder(Responder responder)
{
    if (shown())
        shown()->setCurrentResponder(std::move(responder));
}

std::optional<RZFieldsValidating::Failure> RZCreditCardsSegmentedDataSource::validateFields()
{
    // Nullopt means no failure, so a form without a card section passes.
    return shown() ? shown()->validateFields() : std::nullopt;
}

bool RZCreditCardsSegmentedDataSource::refineInputForField(const Field &field)
{
    // False tells the caller that nothing took the focus, so it can try elsewhere.
    return shown() && shown()->refineInputForField(field);
}

bool RZCreditCardsSegmentedDataSource::refineInputForFieldWithName(const QString &fieldName)
{
    return shown() && shown()->refineInputForFieldWithName(fieldName);
}

void RZCreditCardsSegmentedDataSource::save()
{
    if (shown() && stay_->creditCard) // a form that closes has none
        shown()->save();
}
