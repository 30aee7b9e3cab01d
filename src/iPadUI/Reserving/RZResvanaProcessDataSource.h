#pragma once

#include "DataSources/RZComposedDataSource.h"
#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"
#include "iPadUI/Reserving/Overview/RZResvanaOverviewWithScheduleDataSource.h"

class RZAddCreditCardDataSource;
class RZCreditCardsDataSource;
class RZCreditCardsSegmentedDataSource;
class RZPaymentScheduleDataSource;

// The sections of the tablet's reservation form. It passes changes and the keyboard focus between them.
class RZResvanaProcessDataSource : public RZComposedDataSource,
                                   public EditableSectionsRoot,
                                   public RZResvanaOverviewWithScheduleDataSourceDelegate,
                                   public RZResvanaDataSourceMutating,
                                   public RZFieldsValidating
{
public:
    explicit RZResvanaProcessDataSource(std::shared_ptr<Resvana> stay);

    // Starts the contact and card fields afresh, for the account that is signed in now.
    void loadContent() override;
    void forgetUser();
    // After a change of the offers. Keeps what the user has entered.
    void reloadRoomsAndPrices();
    // Stops loading them and removes them from the reservation.
    void cancelPrices() { overview_->resetContent(); }
    bool obscuredByPlaceholder() const override { return false; }

    void save() override;
    std::optional<Failure> validateFields() override;
    bool refineInputForField(const Field &field) override;
    bool refineInputForFieldWithName(const QString &fieldName) override;

    Responder nextResponderForResponding(const RZResvanaProcessResponding &asker) override;
    Responder previousResponderForResponding(const RZResvanaProcessResponding &asker) override;
    Responder currentResponder() const override { return std::nullopt; }
    void setCurrentResponder(Responder) override {}

private:
    template <class Section>
    std::shared_ptr<Section> makeSection(const QString &title = {});
    void addSections();
    void chooseCardMembers();
    void selectedCardMemberDidChange();

    std::vector<RZEditableDetailsDataSource *> editableSectionsExcept(const RZResvanaDataSource &sender) const;
    RZResvanaProcessResponding *neighbourInChain(const RZResvanaProcessResponding &section, int step) const;

    void editableDetailsDataSourceDidChangeResvanaDetail(RZResvanaDataSource &section,
                                                         const std::shared_ptr<ResvanaDetailBase> &detail) override;
    std::shared_ptr<ResvanaDetailBase>
    editableDetailsDataSourceResvanaDetailWithFieldName(RZResvanaDataSource &section,
                                                        const QString &fieldName) override;
    void resvanaOverviewDataSourceDidLoadDirectPaymentDetails(const RZDirectPaymentDetails *details) override;

    const std::shared_ptr<Resvana> resvana_;
    const std::shared_ptr<RZResvanaOverviewWithScheduleDataSource> overview_;
    const std::shared_ptr<RZEditableDetailsDataSource> userFields_, rooms_, comments_;
    const std::shared_ptr<RZCreditCardsDataSource> storedCards_;
    const std::shared_ptr<RZAddCreditCardDataSource> newCard_;
    const std::shared_ptr<RZCreditCardsSegmentedDataSource> cards_; // shows the stored cards or the new card
    std::shared_ptr<RZPaymentScheduleDataSource> paymentSchedule_;  // may be null
    std::shared_ptr<RZDataSource> memberBenefits_;                  // may be null
    Subscription cardMemberChanges_;
};
