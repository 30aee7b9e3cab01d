#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class Resvana;
class UILabel;

// The total, with the notes about currency and taxes, at the trailing edge.
class RZResvanaOverviewTotalPriceView : public FrameLayoutView
{
public:
    RZResvanaOverviewTotalPriceView();

    // Logs the text that is shown.
    void reloadData(const Resvana &stay);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<UILabel> totalPriceLabel_, localCurrencyLabel_, taxWarningLabel_;
};
