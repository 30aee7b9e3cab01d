#pragma once

#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/Receipts/RUIReceiptItem.h"

// An itemised list of prices with a total. Shown only in the catalogue.
class RUIReceiptView : public UIStackView
{
public:
    explicit RUIReceiptView(const CurrencyCode &receiptCurrency = {});

    const std::vector<RUIReceiptItem> &receiptItems() const { return receiptItems_; }
    void addReceiptItem(RUIReceiptItem item);

    void setReceiptCurrency(const CurrencyCode &currency) { set(receiptCurrency_, currency); }
    // Items in different currencies have no total.
    void setShouldShowTotalFooter(bool shows) { set(showsTotalFooter_, shows); }
    // Discounts can be shown below their items and again above the total.
    void setShouldShowDiscountOnItems(bool shows) { set(showsDiscountOnItems_, shows); }
    void setShouldShowDiscountsOnTotal(bool shows) { set(showsDiscountsOnTotal_, shows); }

private:
    template <class T>
    void set(T &member, const T &value)
    {
        member = value;
        refreshItems();
    }
    void refreshItems();
    const CurrencyCode &currencyOf(const RUIReceiptItem &item) const;
    void addTotal();

    std::vector<RUIReceiptItem> receiptItems_;
    CurrencyCode receiptCurrency_;
    bool showsTotalFooter_ = false;
    bool showsDiscountOnItems_ = false;
    bool showsDiscountsOnTotal_ = false;
};
