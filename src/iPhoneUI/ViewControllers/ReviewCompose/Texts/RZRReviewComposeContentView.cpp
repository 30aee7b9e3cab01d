/*
 * Stacks a title and two comments, with a plus and a minus icon and a place for the score, in one
 * of two orders fixed at construction. The variant also decides the type of each field, and with
 * it whether the comments have a line for encouragement. setTexts fills the fields and refreshes
 * that line. Nothing in this view watches typing, so the line follows the user's input only when
 * updateEncouragement is called.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/Texts/RZRReviewComposeContentView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

using namespace ReviewSpacing;

// 49 characters still give step 0, 50 to 99 give step 1, and 100 or more give step 2. The length
// counts UTF-16 units, spaces included, so many emoji count as two.
static QString encouragementForTextLength(qsizetype length)
{
    return length < 50 ? translatedStringForTag("ios_review_form_comment_encouragement_step_0")
        : length < 100 ? translatedStringForTag("ios_review_form_comment_encouragement_step_1")
                       : translatedStringForTag("ios_review_form_comment_encouragement_step_2");
}

static std::shared_ptr<UILabel> commentIcon(QChar glyph, const QColor &color)
{
    auto icon = labelWithCustomFont(resvanaIconFontBeside(resvanaSubtitle()), glyph, color);
    // The text fields start at a distance from the icons in one arrangement, so an icon that
    // stretched would push the text aside.
    keepNaturalWidth(*icon);
    return icon;
}

// Only the comments get encouragement. In the long variant the title floats its placeholder but
// has no subtitle label, so updateEncouragement must leave it out.
RZRReviewComposeContentView::RZRReviewComposeContentView(bool optimizedForLongText)
    : optimizedForLongText_(optimizedForLongText),
      titleTextField_(std::make_shared<TextField>(optimizedForLongText ? TextField::Type::FloatingPlaceholder
                                                                       : TextField::Type::Placeholder,
                                                  translatedStringForTag("ios_pb_rc_review_title_cta"))),
      positiveCommentTextField_(std::make_shared<TextField>(
          optimizedForLongText ? TextField::Type::FloatingWithEncouragement : TextField::Type::Placeholder,
          translatedStringForTag("ios_pb_rc_positive_review_placeholder"))),
      negativeCommentTextField_(std::make_shared<TextField>(
          optimizedForLongText ? TextField::Type::FloatingWithEncouragement : TextField::Type::Placeholder,
          translatedStringForTag("ios_pb_rc_negative_review_placeholder")))
{
    const auto positiveIcon = commentIcon(IconGlyph::plus, resvanaGreenColor()),
               negativeIcon = commentIcon(IconGlyph::minus, resvanaGrayColor());
    // This class positions the guide but gives it no size of its own. The fields hang from it in
    // both arrangements, so whoever places the score has to settle its width and height.
    addLayoutGuide(ratingGuide_);
    addConstrainedSubviews(
        *this, {titleTextField_, positiveCommentTextField_, negativeCommentTextField_, positiveIcon, negativeIcon});
    // Tied to the first line and not to the whole field, so the icons stay at the top while a
    // comment grows.
    activate({positiveIcon->centerY() == positiveCommentTextField_->firstLineGuide()->centerY(),
              negativeIcon->centerY() == negativeCommentTextField_->firstLineGuide()->centerY(),
              ratingGuide_->top() == top() + large});
    for (const auto &field : {titleTextField_, positiveCommentTextField_, negativeCommentTextField_})
        activate({field->trailing() == trailing()});
    if (optimizedForLongText_)
        arrangeTitleLast(*positiveIcon, *negativeIcon);
    else
        arrangeTitleFirst(*positiveIcon, *negativeIcon);
    // Shows the first step at once, before any text has been set.
    updateEncouragement();
}

// Puts the title beside the score and the comments below it, with the icons centred under the
// score. The title has no top constraint of its own: it follows the middle of the score. With a
// guide 40 high, the title's first line is centred 20 below the guide's top.
void RZRReviewComposeContentView::arrangeTitleFirst(UIView &positiveIcon, UIView &negativeIcon)
{
    // A minimum only. An empty comment still offers a roomy area, and a longer one grows beyond
    // it.
    constexpr double commentHeight = 80;
    activate({
        ratingGuide_->leading() == leading() + medium,
        ratingGuide_->centerY() == titleTextField_->firstLineGuide()->centerY(),
        positiveIcon.centerX() == ratingGuide_->centerX(),
        negativeIcon.centerX() == ratingGuide_->centerX(),
        titleTextField_->leading() == ratingGuide_->trailing() + small,
        positiveCommentTextField_->leading() == titleTextField_->leading(),
        positiveCommentTextField_->top() == titleTextField_->bottom() + medium,
        positiveCommentTextField_->height() >= commentHeight,
        negativeCommentTextField_->leading() == titleTextField_->leading(),
        negativeCommentTextField_->top() == positiveCommentTextField_->bottom() + medium,
        negativeCommentTextField_->height() >= commentHeight,
        negativeCommentTextField_->bottom() == bottom(),
    });
}

// Centres the score above everything, then stacks the two comments and the title. The title has no
// icon but lines up with the comments. Each field's top hangs from the bottom of the one before,
// so the view's height follows from its content.
void RZRReviewComposeContentView::arrangeTitleLast(UIView &positiveIcon, UIView &negativeIcon)
{
    activate({
        ratingGuide_->centerX() == centerX(),
        positiveIcon.leading() == leading() + medium,
        positiveCommentTextField_->leading() == positiveIcon.trailing() + medium,
        positiveCommentTextField_->top() == ratingGuide_->bottom() + large,
        negativeIcon.leading() == leading() + medium,
        negativeCommentTextField_->leading() == negativeIcon.trailing() + medium,
        negativeCommentTextField_->top() == positiveCommentTextField_->bottom() + medium,
        titleTextField_->leading() == negativeCommentTextField_->leading(),
        titleTextField_->top() == negativeCommentTextField_->bottom() + medium,
        titleTextField_->bottom() == bottom() - small,
    });
}

// Has to match the order in arrangeTitleFirst and arrangeTitleLast. If one of them changes, change
// it here too.
std::vector<std::shared_ptr<UITextView>> RZRReviewComposeContentView::textViews() const
{
    if (optimizedForLongText_)
        return {positiveCommentTextView(), negativeCommentTextView(), titleTextView()};
    return {titleTextView(), positiveCommentTextView(), negativeCommentTextView()};
}

void RZRReviewComposeContentView::setTexts(const QString &title, const QString &positiveComment,
                                           const QString &negativeComment)
{
    titleTextField_->setText(title);
    positiveCommentTextField_->setText(positiveComment);
    negativeCommentTextField_->setText(negativeComment);
    // Setting the text of a field doesn't touch its encouragement, so this comes after both
    // comments are filled.
    updateEncouragement();
}

void RZRReviewComposeContentView::updateEncouragement()
{
    // In the other variant the comments have no subtitle label, and the loop below would
    // dereference null.
    if (!optimizedForLongText_)
        return;
    for (const auto &comment : {positiveCommentTextField_, negativeCommentTextField_})
        comment->subtitleLabel()->setText(encouragementForTextLength(comment->textView()->text().size()));
}
