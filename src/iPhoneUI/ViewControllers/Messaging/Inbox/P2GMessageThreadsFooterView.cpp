/*
 * Builds the footer button with a thin line above it, in one of two looks. The experiment variant
 * is read once in the constructor and kept, so the pencil and the title can't disagree during the
 * life of the view.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsFooterView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ButtonAdditions.h"

P2GMessageThreadsFooterView::P2GMessageThreadsFooterView(std::function<void()> buttonAction)
    : offersNewMessage_(trackVariant("msg_fe_ios_contacts") == 1), button_(std::make_shared<UIButton>())
{
    setBackgroundColor(Qt::white);
    button_->titleLabel()->setFont(resvanaSubtitle());
    button_->setTitleColor(resvanaBrightBlueColor());
    button_->setTitleColor(resvanaBrightBlueColor01(), StateHighlighted);
    button_->onTap(std::move(buttonAction));
    const auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(resvanaGrayColor04());
    if (offersNewMessage_) {
        const auto pencil = std::make_shared<UIImageView>(UIImage::named("IconPencil"));
        pencil->setIsAccessibilityElement(false);
        alignContentToLeadingEdge(*button_);
        button_->setContentEdgeInsets({0, 10, 0, 10});
        // Added before the button, so the button lies over the pencil and covers the full width of
        // the footer.
        addConstrainedSubviews(*this, {pencil});
        activate({pencil->trailing() == trailing() - 10, pencil->centerY() == centerY()});
    }
    addFillingSubview(*this, button_);
    addConstrainedSubviews(*this, {separator});
    // The line sits just outside the footer's top edge, so clipping the footer would hide it. Its
    // height is one physical pixel: 0.5 points at scale 2.
    activate({
        button_->height() >= 44,
        separator->bottom() == top(),
        separator->leading() == leading(),
        separator->trailing() == trailing(),
        separator->height() == 1 / UIScreen::main().scale(),
    });
}

// The constructor sets no title, so this must be called under the experiment too, even though the
// argument is then replaced by a fixed text.
void P2GMessageThreadsFooterView::setTitle(const QString &title)
{
    button_->setTitle(offersNewMessage_ ? translatedStringForTag("Create a new message") : title);
}
