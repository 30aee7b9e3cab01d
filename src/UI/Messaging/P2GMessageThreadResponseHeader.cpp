/*
 * Lays out a row with a text and a call button, and draws thin lines along the strip's bottom edge
 * and the button's leading edge. The constructor does all the work; callers then set the text and
 * the button's action or visibility through the accessors.
 */
#include "UI/Messaging/P2GMessageThreadResponseHeader.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIView> makeDivider()
{
    auto divider = std::make_shared<UIView>();
    divider->setBackgroundColor(QColor::fromRgbF(0.8f, 0.8f, 0.8f));
    return divider;
}

P2GMessageThreadResponseHeader::P2GMessageThreadResponseHeader(const QRectF &frame) : UIView(frame)
{
    setBackgroundColor(resvanaGrayColor05());
    messageLabel_->setFont(resvanaBody());
    messageLabel_->setTextColor(resvanaGrayColor());
    messageLabel_->setMinimumScaleFactor(0.7);
    callButton_->titleLabel()->setFont(resvanaFontWithSize(16));
    callButton_->setTitle(IconGlyph::phone);
    callButton_->setTitleColor(resvanaBrightBlueColor());
    setAccessibilityText(*callButton_, "ios_pb_option_call_property");

    // A hidden button leaves its room to the text.
    const auto row = rowOf({messageLabel_, callButton_}, 8);
    const auto divider = makeDivider(), buttonDivider = makeDivider();
    addFillingSubview(*this, row, {0, 16, 1, 0});
    addConstrainedSubviews(*this, {divider});
    // As a subview of the button, this line disappears along with it when the button is hidden.
    addConstrainedSubviews(*callButton_, {buttonDivider});
    // Activated last, because constraints between two views need both in the same hierarchy. The
    // row has no height here; the strip's own frame or constraints decide it.
    activate({
        callButton_->width() == 48,
        buttonDivider->width() == 1,
        buttonDivider->leading() == callButton_->leading(),
        buttonDivider->top() == callButton_->top(),
        buttonDivider->bottom() == callButton_->bottom(),
        divider->height() == 1,
        divider->leading() == leading(),
        divider->trailing() == trailing(),
        divider->bottom() == bottom(),
    });
}
