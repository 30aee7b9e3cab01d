/*
 * Builds the pieces that confirmation sections are put together from: delegate actions, buttons,
 * links, photos and captioned values. The functions share no state and keep no reference to what
 * they return, so the caller adds the views to a hierarchy and sets the tap handlers. Two of them
 * wrap views that the caller passes in.
 */
#include "UI/Confirmation/Sections/SectionParts.h"

#include "Core/Images/URLImage.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/Images/URLImageView.h"

std::function<void()> sectionAction(const Weak<ResvanaConfirmationActionDelegate> &delegate,
                                    void (ResvanaConfirmationActionDelegate::*operation)())
{
    return [delegate, operation] {
        // The weak reference is tested at each call, not when the action is made, so a button can
        // hold the action without keeping the delegate alive.
        if (delegate)
            std::invoke(operation, delegate.get());
    };
}

std::shared_ptr<UIButton> sectionButton(const QString &title)
{
    auto button =
        std::make_shared<RZRoundedRectButton>(resvanaBrightBlueColor(), Qt::white, resvanaBrightBlueColor(), 6);
    button->setTitle(title);
    button->titleLabel()->setFont(resvanaBubble());
    button->titleLabel()->setNumberOfLines(0);
    button->titleLabel()->setTextAlignment(TextAlignment::Center);
    button->setContentEdgeInsets({6, 8, 6, 8});
    // A minimum only, so that a title of several lines can make the button taller.
    activate({button->height() >= 40});
    return button;
}

std::shared_ptr<UIView> sectionRowWithButtons(const std::shared_ptr<UIView> &content,
                                              const std::shared_ptr<UIView> &buttons, UIStackViewAlignment alignment)
{
    const auto row = rowOf({content, buttons}, 14, alignment);
    // Half the row is a required limit, while the width of 234 has a slightly lower priority and
    // gives way to it. In a row 600 wide the buttons get 234, in one 400 wide they get 200.
    activate(
        {buttons->width() <= row->width() * 0.5, (buttons->width() == 234).withPriority(UILayoutPriorityRequired - 1)});
    return withMargins(row, sectionMargins);
}

std::shared_ptr<UIButton> sectionLink(const QString &glyph, const QString &title)
{
    constexpr double gap = 5;
    auto link = std::make_shared<UIButton>();
    link->setTitle(title);
    link->setTitleColor(resvanaBrightBlueColor());
    link->titleLabel()->setFont(resvanaBody());
    link->titleLabel()->setNumberOfLines(0);
    link->setImage(iconImage(glyph, 22, resvanaBrightBlueColor()));
    // These insets are not mirrored.
    const bool isRightToLeft = UIApplication::shared().isRightToLeft();
    // Opposite left and right insets move the title away from the icon without narrowing it: 5 and
    // -5 from left to right, -5 and 5 from right to left. The content inset then adds the same 5
    // on the side that the title moves towards, so the title stays within the button.
    const double shift = isRightToLeft ? -gap : gap;
    link->setTitleEdgeInsets({0, shift, 0, -shift});
    link->setContentEdgeInsets({6, isRightToLeft ? gap : 0, 6, isRightToLeft ? 0 : gap});
    return link;
}

std::shared_ptr<URLImageView> sectionPhoto(const QUrl &url, double side)
{
    auto photo = std::make_shared<URLImageView>(QRectF(0, 0, side, side));
    photo->setBackgroundColor(resvanaGrayColor04());
    photo->setCornerRadius(6);
    photo->setClipsToBounds(true);
    photo->setFill(true);
    photo->setPhoto(std::make_shared<URLImage>(url.isEmpty() ? QUrl("bundle://placeholderroomsnew1") : url));
    // Takes no URL, so the photo has to be set before.
    photo->loadImage();
    activate({photo->width() == side, photo->height() == side});
    return photo;
}

std::shared_ptr<UIView> sectionReference(const QString &title, const std::shared_ptr<UILabel> &value)
{
    // The caller's own label is restyled and placed in the strip, so its text can still be changed
    // through the caller's pointer.
    value->setFont(resvanaBodySmallerLight());
    value->setTextColor(resvanaNavyBlueColor());
    value->setAccessibilityHint(title);
    const auto texts =
        columnOf({confirmationLabel(title, resvanaBoldSmallerLight()), value}, 0, UIStackViewAlignment::Leading);
    auto strip = withMargins(columnOf({texts}), {10, 20, 10, 10});
    strip->setBackgroundColor(resvanaNavyBlueColor05());
    return strip;
}
