/*
 * Shows a title above a subtitle, with the title held twice: as a plain label and as a button with
 * an info icon. setCanTapTitle shows one and hides the other, and setTitleText writes to both, so
 * switching between them needs no copying. Touches are tested against an enlarged area, and while
 * the title can be tapped they all go to the button.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Headers/P2GMessageThreadHeaderView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/FontIcon.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/TextSizeConstraint.h"

P2GMessageThreadHeaderView::P2GMessageThreadHeaderView(std::function<void()> titleTapped)
    : titleLabel_(styledLabel(resvanaSubtitleMedium(), Qt::white)),
      firstSubtitleLabel_(styledLabel(resvanaBodySmall(), Qt::white)), titleButton_(std::make_shared<UIButton>())
{
    setAccessibilityTraits(TraitHeader); // the title can be a button
    titleButton_->titleLabel()->setFont(titleLabel_->font());
    titleButton_->setTitleColor(Qt::white);
    const QString information = "ricon-info";
    titleButton_->setImage(
        imageFromAttributedText(AttributedString(information, {.font = resvanaFontWithSize(12), .color = Qt::white})));
    constexpr double gap = 5;
    // Makes a gap of 5 between the title and the image. Left to right, the content grows by 5 on
    // the right and the title gets 5 on the left and -5 on the right, which moves it without
    // narrowing it. Right to left, the side and the signs swap.
    const double shift = isRightToLeft() ? -gap : gap;
    titleButton_->setContentEdgeInsets(isRightToLeft() ? UIEdgeInsets{.left = gap} : UIEdgeInsets{.right = gap});
    titleButton_->setTitleEdgeInsets({.left = shift, .right = -shift});
    // The height is the font's line height rounded up, so 19.1 gives 20 and no fraction of a line
    // is cut off.
    activate({withTextSize(titleButton_->height() == 0,
                           [font = titleLabel_->font()] { return std::ceil(font.lineHeight()); })});
    titleButton_->onTap(std::move(titleTapped));
    // Mirrored as a whole, so that the image follows the title.
    const std::shared_ptr<UIView> mirrored[] = {titleButton_, titleButton_->titleLabel(), titleButton_->imageView()};
    // Flipping the button swaps the places of title and image but also turns them into mirror
    // writing. The second flip on each of the two cancels that, as -1 times -1 is 1.
    for (const auto &view : mirrored)
        view->setTransform(QTransform::fromScale(-1, 1));
    addFillingSubview(*this,
                      columnOf({titleLabel_, titleButton_, firstSubtitleLabel_}, 0, UIStackViewAlignment::Center));
    // Brings the views in line with the initial value of canTapTitle_. Without it, the label and
    // the button would both show the title.
    setCanTapTitle(false);
    setFirstSubtitleText({});
}

QString P2GMessageThreadHeaderView::titleText() const
{
    return titleLabel_->text();
}

void P2GMessageThreadHeaderView::setTitleText(const QString &text)
{
    titleLabel_->setText(text);
    titleButton_->setTitle(text);
    setAccessibilityLabel(text);
}

QString P2GMessageThreadHeaderView::firstSubtitleText() const
{
    return firstSubtitleLabel_->text();
}

void P2GMessageThreadHeaderView::setFirstSubtitleText(const QString &text)
{
    showOrHide(*firstSubtitleLabel_, text);
}

void P2GMessageThreadHeaderView::setCanTapTitle(bool canTap)
{
    canTapTitle_ = canTap;
    titleLabel_->setHidden(canTap);
    titleButton_->setHidden(!canTap);
}

bool P2GMessageThreadHeaderView::pointInside(const QPointF &point, const UIEvent *) const
{
    return touchArea(bounds()).contains(point);
}

// The name alone is too low for a fingertip.
UIView *P2GMessageThreadHeaderView::hitTest(const QPointF &point, const UIEvent *event)
{
    UIView *const hit = UIView::hitTest(point, event);
    // A touch on the subtitle or in the margin also counts as a tap on the title. A miss stays
    // null, so touches outside the area still reach other views.
    return hit && canTapTitle_ ? titleButton_.get() : hit;
}
