/*
 * Shows a question card that can shrink to its title. The content keeps its full height whatever
 * the height of this view, and layoutSubviews reports that height to the base class as the
 * expanded one, while collapseHeight derives the small one from the title. A tap on the overlay
 * calls the base's toggle(); startCollapse and startExpand fade the overlay and the explanation in
 * opposite directions.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchResultsHeaderMessageView.h"

#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Overlays/RZReadMoreOverlayView.h"
#include "iPhoneUI/ViewControllers/Results/Banners/AnswerButtons.h"

RZSearchResultsHeaderMessageView::RZSearchResultsHeaderMessageView()
    : contentView_(std::make_shared<UIView>()), titleLabel_(centeredLabel({}, resvanaHeading1(), resvanaGrayColor01())),
      textLabel_(centeredLabel({}, resvanaSubtitleLight(), resvanaGrayColor01())),
      answers_(std::make_shared<AnswerButtons>()), readMoreOverlay_(std::make_shared<RZReadMoreOverlayView>())
{
    // Hides the part of the content that extends below this view when it is collapsed.
    setClipsToBounds(true);
    contentView_->setBackgroundColor(Qt::white);
    readMoreOverlay_->setHidden(true);
    readMoreOverlay_->setAlpha(0);
    readMoreOverlay_->setIsAccessibilityElement(true);
    readMoreOverlay_->setAccessibilityTraits(TraitButton);
    setAccessibilityText(*readMoreOverlay_, "more");
    readMoreOverlay_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { toggle(); }));
    arrange();
}

void RZSearchResultsHeaderMessageView::arrange()
{
    constexpr double margin = 16;
    setTranslatesAutoresizingMaskIntoConstraints(false);
    addConstrainedSubviews(*this, {contentView_});
    // Added after the content, the overlay lies on top and covers the buttons while it is visible;
    // hiding it lets taps reach them again.
    addFillingSubview(*this, readMoreOverlay_);
    addConstrainedSubviews(*contentView_, {titleLabel_, textLabel_, answers_});
    // contentView_ has no bottom constraint to this view, so collapsing cuts it off instead of
    // squeezing its labels.
    activate({
        contentView_->top() == top(),
        contentView_->leading() == leading(),
        contentView_->trailing() == trailing(),
        titleLabel_->top() == contentView_->top() + margin,
        titleLabel_->leading() == contentView_->leading() + margin,
        titleLabel_->trailing() == contentView_->trailing() - margin,
        textLabel_->top() == titleLabel_->bottom() + margin / 2,
        textLabel_->leading() == titleLabel_->leading(),
        textLabel_->trailing() == titleLabel_->trailing(),
        answers_->top() == textLabel_->bottom() + margin,
        answers_->leading() == contentView_->leading(),
        answers_->trailing() == contentView_->trailing(),
        answers_->bottom() == contentView_->bottom(),
    });
}

const std::shared_ptr<UIButton> &RZSearchResultsHeaderMessageView::actionButton() const
{
    return answers_->firstButton();
}

const std::shared_ptr<UIButton> &RZSearchResultsHeaderMessageView::confirmButton() const
{
    return answers_->secondButton();
}

void RZSearchResultsHeaderMessageView::layoutSubviews()
{
    setExpandHeight(contentView_->bounds().height());
}

double RZSearchResultsHeaderMessageView::collapseHeight() const
{
    constexpr double signForMore = 30;
    // contentView_ starts at this view's top, so the title's frame can be used directly: a title
    // 44 high ends at 16 + 44 = 60, which gives 90.
    return titleLabel_->frame().bottom() + signForMore;
}

void RZSearchResultsHeaderMessageView::startCollapse(bool animated, double duration)
{
    // The overlay must be unhidden before the fade, since a hidden view stays invisible at any
    // alpha.
    readMoreOverlay_->setHidden(false);
    showOverlay(true, animated ? duration : 0);
}

void RZSearchResultsHeaderMessageView::startExpand(bool animated, double duration)
{
    showOverlay(false, animated ? duration : 0);
}

void RZSearchResultsHeaderMessageView::showOverlay(bool show, double duration)
{
    UIView::animate(
        duration,
        [this, show] {
            readMoreOverlay_->setAlpha(show);
            textLabel_->setAlpha(!show);
        },
        [overlay = Weak<UIView>(readMoreOverlay_)](bool) {
            // The view may be gone by now, hence the weak pointer. Testing the alpha instead of
            // the original request keeps the overlay visible when a collapse began during an
            // expand.
            if (overlay)
                overlay->setHidden(overlay->alpha() == 0);
        });
}
