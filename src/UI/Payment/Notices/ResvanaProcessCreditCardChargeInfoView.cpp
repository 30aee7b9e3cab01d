/*
 * Puts a text on a green background with a thin line along the bottom. The three static methods
 * choose the translated text and pass it to the one constructor, which builds the layout.
 * sizeThatFits() computes the same height from the shared margins, so a change to the layout has
 * to be made there too.
 */
#include "UI/Payment/Notices/ResvanaProcessCreditCardChargeInfoView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

using ChargeInfoView = ResvanaProcessCreditCardChargeInfoView;

static constexpr double chargeTextMargin = 12, chargeSideMargin = 15, chargeLineHeight = 1;

std::shared_ptr<ChargeInfoView> ChargeInfoView::guaranteeResvanaView()
{
    return std::make_shared<ChargeInfoView>(translatedStringForTag("ios_bp_pay_message_no_fees_body"));
}

std::shared_ptr<ChargeInfoView> ChargeInfoView::noDepositRequiredView()
{
    return std::make_shared<ChargeInfoView>(translatedStringForTag("ios_bp_payment_total_to_property"));
}

std::shared_ptr<ChargeInfoView> ChargeInfoView::guaranteeResvanaViewAndNoDepositRequiredView()
{
    // Both statements share one label, on separate lines; the second has its own translation here.
    return std::make_shared<ChargeInfoView>(translatedStringForTag("ios_bp_pay_message_no_fees_body") + u'\n'
                                            + translatedStringForTag("ios_bp_payment_total_to_property_v2"));
}

ChargeInfoView::ResvanaProcessCreditCardChargeInfoView(const QString &text)
    : label_(styledLabel(resvanaBodyLight(), resvanaGreenColor01(), 0))
{
    // The notice takes no touches itself.
    setUserInteractionEnabled(false);
    label_->setText(text);
    const auto background =
        withMargins(label_, {chargeTextMargin, chargeSideMargin, chargeTextMargin, chargeSideMargin});
    background->setBackgroundColor(resvanaGreenColor05());
    const auto bottomLine = std::make_shared<UIView>();
    bottomLine->setBackgroundColor(resvanaGreenColor03());
    addFillingSubview(*this, columnOf({background, bottomLine}));
    activate({bottomLine->height() == chargeLineHeight});
}

QSizeF ChargeInfoView::sizeThatFits(const QSizeF &size) const
{
    // At a width of 320 the text gets 320 - 30 = 290. A text 40 high then makes the view 40 + 24 +
    // 1 = 65 high.
    const QSizeF text = label_->sizeThatFits({size.width() - 2 * chargeSideMargin, TextBox::unlimited});
    return {size.width(), text.height() + 2 * chargeTextMargin + chargeLineHeight};
}
