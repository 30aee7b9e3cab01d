/*
 * Wraps another data source to show messages below it. The rows are left to the base class and the
 * overview added to it, while this class supplies the footer and keeps the placeholder away.
 */
#pragma once

#include "DataSources/RZComposedDataSource.h"

class Resvana;
class ResvanaProcessReinforcementMessageManager;

// Puts the reassuring messages under the overview.
class RZResvanaOverviewReinforcementMessagesRedesignDataSource : public RZComposedDataSource
{
public:
    RZResvanaOverviewReinforcementMessagesRedesignDataSource(std::shared_ptr<const Resvana> stay,
                                                             const std::shared_ptr<RZDataSource> &overview);

    void resetContent() override;
    bool shouldDisplayPlaceholder() const override { return false; }
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int) override;
    // The table sizes the footer by its content, so longer messages need no height worked out
    // here.
    double tableViewHeightForFooterInSection(UITableView &, int) override { return UITableViewAutomaticDimension; }

private:
    const std::shared_ptr<ResvanaProcessReinforcementMessageManager> manager_;
    std::shared_ptr<UIView> footerView_; // made on first use
    Subscription messageChanges_;
};
