/*
 * Declares a segmented table section that joins the form's focus chain, validation and saving
 * through its selected child. The owner adds and removes the children; this class itself holds
 * just the reservation, which it reads without changing it.
 */
#pragma once

#include "Core/Reserving/Sections/RZFieldsValidating.h"
#include "Core/Reserving/Sections/RZResvanaDataSourceMutating.h"
#include "Core/Reserving/Sections/RZResvanaProcessResponding.h"
#include "DataSources/RZSegmentedDataSource.h"

class CardSection;
class Resvana;

// The tablet form's payment section. Its children are card sections, and the one on show answers the form's requests.
class RZCreditCardsSegmentedDataSource : public RZSegmentedDataSource,
                                         public RZResvanaProcessResponding,
                                         public RZFieldsValidating,
                                         public RZResvanaDataSourceMutating
{
public:
    explicit RZCreditCardsSegmentedDataSource(std::shared_ptr<const Resvana> stay);

    // Has to run before the table asks for the header, which is dequeued by the identifier
    // registered here.
    void registerReusableViewsWithTableView(UITableView &table) override;
    std::shared_ptr<RZSegmentedHeaderView> dequeueHeaderViewForTableView(UITableView &table) override;
    QString tableViewTitleForFooterInSection(UITableView &, int) override;

    Responder nextResponderForResponding(const RZResvanaProcessResponding &) override;
    Responder previousResponderForResponding(const RZResvanaProcessResponding &) override;
    Responder currentResponder() const override;
    void setCurrentResponder(Responder responder) override;

    // Nullopt also when no card section is shown.
    std::optional<Failure> validateFields() override;
    bool refineInputForField(const Field &field) override;
    bool refineInputForFieldWithName(const QString &fieldName) override;
    void save() override;

private:
    // Null if the property needs no card.
    CardSection *shown() const;

    // Read for the footer's text and, in save(), for whether there is still a card.
    const std::shared_ptr<const Resvana> stay_;
};
