/*
 * Makes a header whose height is worked out from its title and width, with a static method that
 * gives callers the same height without a view. One helper makes the label for both measuring and
 * display, which keeps the two in step.
 */
#include "UI/PropertyPage/Titles/RZBusinessSummaryHeaderView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr UIEdgeInsets headerTitleInsets{15, 20, 5, 20};

static std::shared_ptr<UILabel> headerTitleLabel(const QString &title)
{
    auto label = styledLabel(resvanaTitleLight(), resvanaNavyBlueColor(), 0);
    label->setText(title);
    label->setTextAlignment(TextAlignment::Center);
    label->setAccessibilityTraits(TraitHeader);
    return label;
}

RZBusinessSummaryHeaderView::RZBusinessSummaryHeaderView(const QString &title, double optimalWidth)
    : UIView({0, 0, optimalWidth, heightWithTitle(title, optimalWidth)})
{
    const auto label = headerTitleLabel(title);
    label->setFrame(inset(bounds(), headerTitleInsets));
    label->setAutoresizingMask(FlexibleSize);
    addSubview(label);
}

double RZBusinessSummaryHeaderView::heightWithTitle(const QString &title, double optimalWidth)
{
    // The height is left practically open so that the title can wrap. A width of 320 leaves 280
    // for the text.
    const QSizeF room(optimalWidth - headerTitleInsets.left - headerTitleInsets.right,
                      std::numeric_limits<float>::max());
    const double text = title.isEmpty() ? 0 : headerTitleLabel(title)->sizeThatFits(room).height();
    // Rounded up so that the last line isn't clipped: a text of 23.2 gives 24 + 15 + 5 = 44. An
    // empty title gives 20, the insets alone.
    return std::ceil(text) + headerTitleInsets.top + headerTitleInsets.bottom;
}
