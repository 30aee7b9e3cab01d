#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Payment/Methods/RKCCreditCardCell.h"

// The design of a screen for choosing how to pay. It shows sample figures, and no choice leads anywhere yet.
// Shown only in the catalogue.
class RKCResvanaPaymentViewController : public UIViewController,
                                        public UITableViewDataSource,
                                        public UITableViewDelegate,
                                        public RKCCreditCardCellDelegate
{
public:
    void viewDidLoad() override;

private:
    struct Section
    {
        QString header, footer;
        std::vector<std::shared_ptr<UITableViewCell>> cells;
    };

    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;
    QString tableViewTitleForFooterInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void creditCardCellWantsToAddNewCard(RKCCreditCardCell &) override;

    void makeSections();

    std::vector<Section> sections_;
    std::shared_ptr<RKCCreditCardCell> cardCell_;
    bool isCardRowExpanded_ = true;
};
