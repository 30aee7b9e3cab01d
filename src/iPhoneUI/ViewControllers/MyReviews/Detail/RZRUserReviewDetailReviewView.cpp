/*
 * Stacks the title, the good and bad comments, a line for when there are none, and the photos.
 * Each row has a symbol or an empty view in front, as wide as the score, so that the texts line up
 * below the title. setReview fills in the words and picks the rows to show, while the photos are
 * handled apart from it through setNumberOfPhotos.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailReviewView.h"

#include "Core/DataModel/Reviews/ReviewerTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Marks both a missing title and missing comments, so they look alike.
static const QColor missingTextColor = colorWithHexColor(0x949494);

static std::shared_ptr<UILabel> makeCommentIcon(QChar glyph, const QColor &color)
{
    auto icon = labelWithCustomFont(resvanaIconFontBeside(resvanaBody()), glyph, color);
    icon->setTextAlignment(TextAlignment::Center);
    return icon;
}

RZRUserReviewDetailReviewView::RZRUserReviewDetailReviewView()
    : titleLabel_(styledLabel({}, {}, 0)), positiveCommentLabel_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      negativeCommentLabel_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      noCommentsLabel_(styledLabel(resvanaBody(), missingTextColor, 0))
{
    titleLabel_->setAccessibilityTraits(TraitHeader);
    showTranslation(*noCommentsLabel_, "reviews_no_comments2_ios");
    std::vector<std::shared_ptr<UIView>> symbols;
    // Also collects the symbols, so that a row made here gets the shared width below.
    const auto makeRow = [&](const std::shared_ptr<UIView> &symbol, const std::shared_ptr<UIView> &content) {
        symbols.push_back(symbol);
        return rowOf({symbol, content}, ReviewSpacing::small, UIStackViewAlignment::Top);
    };
    positiveRow_ = makeRow(makeCommentIcon(IconGlyph::plus, resvanaGreenColor()), positiveCommentLabel_);
    negativeRow_ = makeRow(makeCommentIcon(IconGlyph::minus, resvanaGrayColor()), negativeCommentLabel_);
    // This row and the photos have no symbol, so an empty view holds the place.
    noCommentsRow_ = makeRow(std::make_shared<UIView>(), noCommentsLabel_);
    photosRow_ = makeRow(std::make_shared<UIView>(), photoGridView_);
    const auto titleRow = rowOf({ratingView_, titleLabel_}, ReviewSpacing::small, UIStackViewAlignment::Center);
    addFillingSubview(
        *this, columnOf({titleRow, positiveRow_, negativeRow_, noCommentsRow_, photosRow_}, ReviewSpacing::medium));
    // The constraints need a common ancestor for the symbols and the score, so they can be
    // activated only after the rows have been added.
    for (const auto &symbol : symbols)
        activate({symbol->width() == ratingView_->width()});
    // Keeps the row of photos hidden until the owner knows how many there are.
    setNumberOfPhotos(0);
}

void RZRUserReviewDetailReviewView::setReview(const RZRUserReview &review)
{
    ratingView_->setRating(review.rating);
    const bool hasTitle = !review.title.isEmpty();
    // Without a title a placeholder appears in a different font and grey. All three are set either
    // way, so nothing is left over from an earlier review.
    titleLabel_->setText(hasTitle ? review.title : translatedStringForTag("ios_reviews_title_not_provides"));
    titleLabel_->setFont(hasTitle ? resvanaSubtitleMedium() : resvanaSubtitle());
    titleLabel_->setTextColor(hasTitle ? resvanaGrayColor01() : missingTextColor);

    positiveCommentLabel_->setText(review.positiveBody);
    // A screen reader gets its own wording of the comment, as the plus beside it is a separate
    // label.
    positiveCommentLabel_->setAccessibilityLabel(spokenPositiveComment(review.positiveBody));
    positiveRow_->setHidden(review.positiveBody.isEmpty());
    negativeCommentLabel_->setText(review.negativeBody);
    negativeCommentLabel_->setAccessibilityLabel(spokenNegativeComment(review.negativeBody));
    negativeRow_->setHidden(review.negativeBody.isEmpty());
    // Has to come last, because it reads what was just set on the two rows. With just a bad
    // comment it stays hidden; with both comments empty it appears.
    noCommentsRow_->setHidden(!positiveRow_->isHidden() || !negativeRow_->isHidden());
}

void RZRUserReviewDetailReviewView::setNumberOfPhotos(int count)
{
    photoGridView_->setNumberOfPhotos(count);
    // A hidden row leaves no gap in the column. setReview doesn't touch this row, so the two
    // methods can be called in either order.
    photosRow_->setHidden(count == 0);
}
