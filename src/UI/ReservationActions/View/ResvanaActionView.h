#pragma once

#include "Platform/Controls/UIControl.h"

class RZResvanaAction;
class UILabel;

// One row of the actions view: a centred title and an optional badge. The separator is in the gap above the row.
class ResvanaActionView : public UIControl
{
public:
    static constexpr double lineSpacing = 1;

    explicit ResvanaActionView(bool hasSeparator);

    void configure(const RZResvanaAction &action);

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    void stateChanged() override;

private:
    const std::shared_ptr<UILabel> titleLabel_, badgeLabel_;
    const std::shared_ptr<UIView> highlightedOverlayView_, separator_;
};
