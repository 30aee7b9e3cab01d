#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"

class CreditCardCVCCodeCellControl;
class CreditCardLogoAndNumberCellControl;

// The rows for a card that was chosen from the profile: its number, and its CVC if the property asks for one.
class StoredCardRows : public Object
{
public:
    StoredCardRows(std::shared_ptr<Resvana> stay, std::function<void()> explainCVC);

    // Shows the reservation's card, with the CVC that was typed for it before.
    ResvanaDetails makeRows();
    // Null for other rows.
    std::shared_ptr<UITableViewCell> cellForRow(const std::shared_ptr<ResvanaDetail> &row) const;

    const std::shared_ptr<ResvanaDetail> &CVCRow() const { return CVCRow_; }
    QString CVCCode() const;
    // Its row must be on screen.
    void editCVC();

private:
    void setUpCardCell();
    void setUpCVCCell(std::function<void()> explainCVC);

    const std::shared_ptr<Resvana> stay_;
    const std::shared_ptr<ResvanaDetail> cardRow_, CVCRow_;
    const std::shared_ptr<UITableViewCell> cardCell_, CVCCell_;
    const std::shared_ptr<CreditCardLogoAndNumberCellControl> cardControl_;
    const std::shared_ptr<CreditCardCVCCodeCellControl> CVCControl_;
    QHash<QString, QString> CVCCodesByCard_;
};
