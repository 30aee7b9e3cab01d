#include "UI/Payment/Methods/RKCResvanaPaymentViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Methods/RKCPaymentScheduleCell.h"
#include "UI/Payment/Methods/RUICreditCardInputView.h"

static constexpr int paymentMethodsSection = 0;

static std::shared_ptr<UITableViewCell> makePaymentRow(const QString &title, const QString &imageName = {})
{
    auto cell = std::make_shared<UITableViewCell>();
    cell->textLabel()->setFont(resvanaSubtitle());
    cell->textLabel()->setTextColor(resvanaNavyBlueColor());
    cell->textLabel()->setText(title);
    if (!imageName.isEmpty())
        cell->imageView()->setImage(UIImage::named(imageName));
    return cell;
}

static std::shared_ptr<UITableViewCell> makeSampleReceiptRow()
{
    const std::vector<RUIReceiptItem> items{
        {"Pay now", 0},
        {"Pay at May 26, 2016", 180, {}, {{15, "Deal of the day", "ricon-valuedeal"}}},
        {"Pay at your stay", 0},
    };
    return std::make_shared<RKCPaymentScheduleCell>(CurrencyCode("EUR"), items);
}

void RKCResvanaPaymentViewController::viewDidLoad()
{
    constexpr double buttonHeight = 44, margin = 16;
    makeSections();
    const auto table = std::make_shared<UITableView>(QRectF(), UITableViewStyle::Grouped);
    table->setDataSource(this);
    table->setDelegate(this);
    table->setContentInset({0, 0, buttonHeight + 2 * margin, 0});
    addFillingSubview(*view(), table);

    const auto bookNow = std::make_shared<RUIButton>();
    showTranslation(*bookNow, "payment_pay_and_confirm");
    addConstrainedSubviews(*view(), {bookNow});
    activate({bookNow->height() == buttonHeight, bookNow->leading() == view()->leading() + margin,
              bookNow->trailing() == view()->trailing() - margin, bookNow->bottom() == view()->bottom() - margin});
}

void RKCResvanaPaymentViewController::makeSections()
{
    cardCell_ = std::make_shared<RKCCreditCardCell>(this);
    sections_ = {
        {translatedStringForTag("payment_method_header"),
         translatedStringForTag("payment_method_footer"),
         {cardCell_, makePaymentRow("Apple Pay", "payment_applepay"), makePaymentRow("PayPal", "payment_paypal"),
          makePaymentRow("iDEAL", "payment_ideal")}},
        {translatedStringForTag("payment_details_header"),
         translatedStringForTag("payment_details_footer"),
         {makeSampleReceiptRow()}},
        {translatedStringForTag("payment_terms_header"),
         translatedStringForTag("payment_terms_footer"),
         {makePaymentRow(translatedStringForTag("payment_terms_reservation")),
          makePaymentRow(translatedStringForTag("payment_terms_privacy"))}},
    };
}

int RKCResvanaPaymentViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(sections_[size_t(section)].cells.size());
}

std::shared_ptr<UITableViewCell> RKCResvanaPaymentViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                                 const IndexPath &path)
{
    return sections_[size_t(path.section)].cells[size_t(path.row)];
}

double RKCResvanaPaymentViewController::tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    if (path.section != paymentMethodsSection)
        return UITableViewAutomaticDimension;
    return path.row == 0 && isCardRowExpanded_ ? RKCCreditCardCell::expandedHeight : RKCCreditCardCell::collapsedHeight;
}

QString RKCResvanaPaymentViewController::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    return sections_[size_t(section)].header;
}

QString RKCResvanaPaymentViewController::tableViewTitleForFooterInSection(UITableView &, int section)
{
    return sections_[size_t(section)].footer;
}

void RKCResvanaPaymentViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    if (path.section != paymentMethodsSection)
        return;
    const auto tapped = tableViewCellForRowAtIndexPath(table, path);
    for (const auto &cell : sections_[paymentMethodsSection].cells) {
        const bool isTicked = cell == tapped && cell != cardCell_;
        cell->setAccessoryType(isTicked ? UITableViewCellAccessoryType::Checkmark : UITableViewCellAccessoryType::None);
    }
    isCardRowExpanded_ = tapped == cardCell_ && !isCardRowExpanded_;
    cardCell_->setExpanded(isCardRowExpanded_);
    table.beginUpdates();
    table.endUpdates();
}

void RKCResvanaPaymentViewController::creditCardCellWantsToAddNewCard(RKCCreditCardCell &)
{
    const auto dimming = std::make_shared<UIView>();
    dimming->setBackgroundColor(colorWithHexColor(0, 0.5f));
    dimming->setAccessibilityViewIsModal(true);
    const auto outside = std::make_shared<UIControl>();
    setAccessibilityText(*outside, "close");
    outside->onTap([dimming = Weak<UIView>(dimming)] { dimming.lock()->removeFromSuperview(); });
    addFillingSubview(*dimming, outside);

    const auto form = std::make_shared<RUICreditCardInputView>();
    const double aboveKeyboard = RUICreditCardInputView::size.height() / 3 - view()->bounds().height() / 4;
    addConstrainedSubviews(*dimming, {form});
    activate({form->centerX() == dimming->centerX(), form->centerY() == dimming->centerY() + aboveKeyboard});
    addFillingSubview(*view(), dimming);

    dimming->setAlpha(0);
    form->setTransform(QTransform::fromScale(0.01, 0.01));
    UIView::animate(0.25, [&] {
        dimming->setAlpha(1);
        form->setTransform({});
    });
}
