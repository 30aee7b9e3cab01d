#pragma once

#include "Core/DataModel/Prices/Deal.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"

// A badge that names a deal. It has no size without one.
class DealDiscountView : public UIView
{
public:
    enum class Style {
        Default,  // an icon and a label on a backing, at most 220 points wide
        Expanded, // the same with tighter spacing and no width limit
        Tag,      // in a row of tags: a larger font
        Tube,     // the deals pill
    };

    // The experiment can replace the wanted style with the pill.
    static std::shared_ptr<DealDiscountView> discountView(Style wanted = Style::Default);
    // For reserving space before a badge exists.
    static QSizeF sizeForDealBadge(DealType type);
    static bool canShowDealOfType(DealType type) { return type != DealType::None && type != DealType::Lumaro; }

    explicit DealDiscountView(Style style);
    const Fields &fields() const override;

    DealType dealType() const { return dealType_; }
    void setDealType(DealType type);
    // Call after a language change.
    void updateDealLabelText();
    // Keeps the right edge when the badge shrinks.
    void sizeToFitRetainingRightOrigin();

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &) const override { return intrinsicContentSize(); }
    void layoutSubviews() override;

private:
    double gapAfterIcon() const { return style_ == Style::Default ? 6 : 4; }

    const Style style_;
    DealType dealType_ = DealType::None;
    const std::shared_ptr<UIView> background_ = std::make_shared<UIView>();
    const std::shared_ptr<UILabel> label_ = std::make_shared<UILabel>();
    const std::shared_ptr<UIImageView> icon_ = std::make_shared<UIImageView>();
};
