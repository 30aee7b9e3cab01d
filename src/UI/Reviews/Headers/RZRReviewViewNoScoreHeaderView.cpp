/*
 * Builds a title, a subtitle and a close button in one of two styles, which differ in colours and
 * fonts but share the same layout. Positions are computed in arrange(), whose result is the size
 * the content needs.
 */
#include "UI/Reviews/Headers/RZRReviewViewNoScoreHeaderView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZRReviewViewNoScoreHeaderView::RZRReviewViewNoScoreHeaderView(Style style, const QString &propertyName,
                                                               std::function<void()> closeButtonTapped)
{
    // Chooses the plural form of the subtitle.
    constexpr int reviewsForScore = 5;
    const bool isClassic = style == Style::Classic;
    const QColor color = isClassic ? resvanaNavyBlueColor() : resvanaGrayColor01();
    setBackgroundColor(isClassic ? resvanaNavyBlueColor05() : resvanaGrayColor05());
    titleLabel_ =
        styledLabel("ios_rapps_no_score_header2"_tag, isClassic ? resvanaSubtitle() : resvanaTitle(), color, 0);
    subtitleLabel_ = styledLabel(pluralizedStringForTag("ios_rapps_no_score_subheader2", reviewsForScore, propertyName),
                                 isClassic ? resvanaBody() : resvanaSubtitle(), color, 0);

    closeButton_->titleLabel()->setFont(resvanaFontWithSize(14));
    closeButton_->setTitle(IconGlyph::close);
    closeButton_->setTitleColor(color);
    // The title is a glyph, so the button needs a spoken name.
    setAccessibilityText(*closeButton_, "close");
    // The view does not remove itself; closing is up to the callback.
    closeButton_->onTap(std::move(closeButtonTapped));
    addSubviews({titleLabel_, subtitleLabel_, closeButton_});
}

QSizeF RZRReviewViewNoScoreHeaderView::arrange(const FrameLayout &layout) const
{
    using namespace ReviewSpacing;
    constexpr double top = 20, bottom = 22, buttonSide = 44;
    // The button's top is at 10, higher than the title's at 20.
    layout.place(*closeButton_, {layout.width() - tiny - buttonSide, top / 2, buttonSide, buttonSide});
    // The wider inset keeps the title from running under the button.
    double y = layout.stack(*titleLabel_, top, 0, medium, buttonSide + small);
    y = layout.stack(*subtitleLabel_, y, small, medium, medium);
    // The height follows the wrapped text: a subtitle that ends at 90 gives 112.
    return {layout.width(), y + bottom};
}
