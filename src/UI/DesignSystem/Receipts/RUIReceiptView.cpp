/*
 * Draws a receipt as a column of rows: each item with its price, optionally its discounts, and
 * optionally a total. Every change of an item or a setting goes through refreshItems, which
 * discards all rows and builds them again from the stored items, so no row has to be kept in step
 * with the data. The row builders are free functions without state; makeRow does the layout for
 * all of them. The total is left out when the items' currencies differ.
 */
#include "UI/DesignSystem/Receipts/RUIReceiptView.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double margin = 14;

static void configureLabel(UILabel &label, const QString &text, const UIFont &font, const QColor &color,
                           TextAlignment alignment)
{
    label.setText(text);
    label.setFont(font);
    label.setTextColor(color);
    // Callers pass the alignment unmirrored; mirroring is done here, once for every label.
    label.setTextAlignment(mirroredTextAlignment(alignment));
    label.setNumberOfLines(0);
}

// A text and a number that is never truncated. The flexible space is either between or before them.
static std::shared_ptr<UIView> makeRow(const std::shared_ptr<UILabel> &text, const std::shared_ptr<UILabel> &number,
                                       double verticalMargin, double indentation, bool isPushedToEnd)
{
    // The number label must have its final text before this call, because the gap is chosen from
    // it and isn't updated later.
    auto row = std::make_shared<UIView>();
    addConstrainedSubviews(*row, {text, number});
    text->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    // The number keeps its full width, so when space is short it is the text that wraps.
    number->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    number->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    // A row without a number, such as a discount without a percentage, needs no gap.
    const double gap = number->text().isEmpty() ? 0 : margin;
    // The two inequalities hold in both layouts, and the third constraint picks where the slack
    // goes. Pushed to the end, the text sits right beside the number and the slack is in front;
    // otherwise the text starts at the indentation and the slack lies between them. The shared
    // first baseline keeps the number level with the first line of a text that wraps.
    activate({
        text->leading() >= row->leading() + indentation,
        number->leading() >= text->trailing() + gap,
        (isPushedToEnd ? number->leading() == text->trailing() + gap : text->leading() == row->leading() + indentation),
        number->trailing() == row->trailing() - margin,
        text->top() == row->top() + verticalMargin,
        text->bottom() == row->bottom() - verticalMargin,
        number->firstBaseline() == text->firstBaseline(),
    });
    return row;
}

static std::shared_ptr<UIView> itemRow(const RUIReceiptItem &item, const QString &price)
{
    const auto description = std::make_shared<UILabel>(), number = std::make_shared<UILabel>();
    configureLabel(*description, item.itemDescription, resvanaSystemFourteen(), resvanaGrayColor01(),
                   TextAlignment::Left);
    // A price of exactly zero is shown in grey, other prices in red.
    configureLabel(*number, price, systemFontOfScaledSize(14, UIFontWeight::Medium),
                   item.itemPrice == 0 ? resvanaGrayColor02() : resvanaRedColor(), TextAlignment::Right);
    return makeRow(description, number, 2, margin, false);
}

// Builds a discount's row in one of two colour schemes. Below an item it is a white name on a red
// badge with a green percentage; above the total the row is green, with a green name on white and
// a white percentage.
static std::shared_ptr<UIView> discountRow(const RUIReceiptDiscount &discount, bool isOnTotal)
{
    const QColor accent = isOnTotal ? resvanaGreenColor() : QColor(Qt::white);
    const auto name = std::make_shared<RZInsetLabel>();
    // The plain text stays empty here because the attributed text set below replaces it. This call
    // is still needed for colour, alignment and wrapping.
    configureLabel(*name, {}, resvanaBoldSmallerLight(), accent,
                   isOnTotal ? TextAlignment::Right : TextAlignment::Left);
    AttributedString text;
    if (!discount.discountBadge.isEmpty())
        text = AttributedString(discount.discountBadge + ' ', {.font = resvanaFontWithSize(12)});
    // The name has its own font attribute, so that the icon font of the badge glyph applies to the
    // glyph and the space after it only.
    text.append({discount.discountDescription.toUpper(), {.font = resvanaBoldSmallerLight()}});
    name->setAttributedText(text);
    name->setTextInsets({2, 4, 2, 4});
    name->setBackgroundColor(isOnTotal ? Qt::white : Qt::red);
    name->setClipsToBounds(true);
    name->layer()->setCornerRadius(2);

    const auto percentage = std::make_shared<UILabel>();
    // Shown as a reduction: 15 becomes minus 15 percent. Zero gives an empty text, and makeRow
    // then drops the gap.
    const QString taken = discount.discountPercentage > 0 ? percentText(-discount.discountPercentage) : QString();
    configureLabel(*percentage, {}, systemFontOfScaledSize(12, UIFontWeight::Medium),
                   isOnTotal ? QColor(Qt::white) : resvanaGreenColor(), TextAlignment::Right);
    percentage->setAttributedText({taken, {.writingDirection = WritingDirection::LeftToRight}}); // the minus goes first
    const auto row = makeRow(name, percentage, isOnTotal ? 8 : 2, 26, isOnTotal);
    if (isOnTotal)
        row->setBackgroundColor(resvanaGreenColor());
    return row;
}

RUIReceiptView::RUIReceiptView(const CurrencyCode &receiptCurrency) : receiptCurrency_(receiptCurrency)
{
    setAxis(UILayoutConstraintAxis::Vertical);
    setSpacing(4);
}

// Takes the item by value and moves it in. All rows are rebuilt, so adding many items costs a full
// rebuild for each.
void RUIReceiptView::addReceiptItem(RUIReceiptItem item)
{
    receiptItems_.push_back(std::move(item));
    refreshItems();
}

// Returns a reference into the item or into this view, so it must not outlive either of them.
const CurrencyCode &RUIReceiptView::currencyOf(const RUIReceiptItem &item) const
{
    return item.itemCurrency ? item.itemCurrency : receiptCurrency_;
}

static QString priceText(const CurrencyCode &currency, double amount)
{
    constexpr int currencyDefaultDigits = 3;
    return formatPriceWithDigits(currency, currencyDefaultDigits, amount);
}

void RUIReceiptView::refreshItems()
{
    // Old rows have to go first, or each refresh would add a second copy of the receipt.
    removeArrangedSubviews(*this);
    for (const RUIReceiptItem &item : receiptItems_) {
        // An item and its discounts form one group, so the view's own spacing separates items and
        // not the rows within one.
        const auto group = columnOf({itemRow(item, priceText(currencyOf(item), item.itemPrice))});
        for (const RUIReceiptDiscount &discount : item.itemDiscounts) {
            if (showsDiscountOnItems_)
                group->addArrangedSubview(discountRow(discount, false));
        }
        addArrangedSubview(group);
    }
    if (showsTotalFooter_)
        addTotal();
}

// Computes in integer ten-thousandths, so that the result is rounded only once, at the end.
static double total(const std::vector<RUIReceiptItem> &items)
{
    // Prices count in ten-thousandths and shares in ten-thousandths of the price, so the product
    // is scaled by 1e8, which the return divides out. The 64-bit sum has room for a total of about
    // 92 billion.
    constexpr double parts = 1e4;
    qint64 total = 0;
    for (const RUIReceiptItem &item : items) {
        // Discounts are subtracted from the full share and don't compound. A price of 100 with 15%
        // and 10% off leaves 10000 - 1500 - 1000 = 7500, and 1000000 * 7500 / 1e8 = 75, where
        // compounding would give 76.5.
        qint64 share = qint64(parts);
        for (const RUIReceiptDiscount &discount : item.itemDiscounts)
            share -= std::llround(discount.discountPercentage / 100 * parts);
        total += std::llround(item.itemPrice * parts) * share;
    }
    return double(total) / (parts * parts);
}

void RUIReceiptView::addTotal()
{
    // Without items the total is zero in the receipt's currency, since the check below also passes
    // for an empty list.
    const CurrencyCode currency = receiptItems_.empty() ? receiptCurrency_ : currencyOf(receiptItems_.front());
    if (!std::ranges::all_of(receiptItems_, [&](const auto &item) { return currencyOf(item) == currency; }))
        return;
    const auto group = columnOf({});
    // Lists the discounts of all items together, in item order, with a thin white line between
    // them and the total.
    if (showsDiscountsOnTotal_) {
        for (const RUIReceiptItem &item : receiptItems_) {
            for (const RUIReceiptDiscount &discount : item.itemDiscounts)
                group->addArrangedSubview(discountRow(discount, true));
        }
        const auto separator = std::make_shared<UIView>();
        separator->setBackgroundColor(Qt::white);
        group->addArrangedSubview(separator);
        activate({separator->height() == 0.5});
    }
    const auto name = std::make_shared<UILabel>(), number = std::make_shared<UILabel>();
    configureLabel(*name, translatedStringForTag("TOTAL"), resvanaBoldBubble(), Qt::white, TextAlignment::Right);
    configureLabel(*number, priceText(currency, total(receiptItems_)), resvanaBoldBubble(), Qt::white,
                   TextAlignment::Right);
    // Pushed to the end, so the word for the total stands directly beside its amount.
    const auto row = makeRow(name, number, 8, margin, true);
    row->setBackgroundColor(resvanaGreenColor());
    group->addArrangedSubview(row);
    addArrangedSubview(group);
}
