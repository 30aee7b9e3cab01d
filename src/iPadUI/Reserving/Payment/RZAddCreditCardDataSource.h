#pragma once

#include "UI/Presentation/Cells/RZTitleLabelAndSwitchCell.h"
#include "iPadUI/Reserving/Payment/CardSection.h"

// The fields of a new card. The pickers write the type and the expiry date to the reservation at once; save() writes
// the rest.
class RZAddCreditCardDataSource : public CardSection
{
public:
    explicit RZAddCreditCardDataSource(std::shared_ptr<Resvana> stay);

    // Starts with empty fields. The caller reloads the table.
    void reloadFields();

    void loadContent() override;
    void resetContent() override;
    std::optional<Failure> validateFields() override;
    void save() override;

protected:
    std::vector<ChainedField> chainedFields() const override;

private:
    using DetailProvider = std::function<Detail()>;

    void pricesDidArrive() override;
    void makeFields();
    void updateRows();
    std::shared_ptr<RZDataSourceField> makeRow(DetailProvider left, DetailProvider right);

    Detail type_, number_, holder_, expiry_, cvc_, secureZone_;
    Section fieldRows_;
    const std::shared_ptr<RZTitleLabelAndSwitchCell> saveCCCell_, businessCreditCardCell_;
};
