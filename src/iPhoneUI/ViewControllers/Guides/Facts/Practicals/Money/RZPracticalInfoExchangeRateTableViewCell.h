/*
 * Declares a cell that keeps no converter: it is given one for each show(), and the user's input
 * leaves through Actions.
 */
#pragma once

#include "Core/Guides/Rates/GuideCurrencyConverter.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/TextInput/UITextField.h"

// The currency converter: two amounts with their currencies, and the age of the exchange rates.
class RZPracticalInfoExchangeRateTableViewCell : public UITableViewCell, public UITextFieldDelegate
{
public:
    using Side = GuideCurrencyConverter::Side;
    // Neither may be empty, as the cell calls them without a test.
    struct Actions
    {
        std::function<void(Side side)> currencyTapped;
        // Called whenever the editing of a field ends, with its whole text, even if nothing was
        // changed.
        std::function<void(Side side, const QString &text)> amountEntered;
    };

    explicit RZPracticalInfoExchangeRateTableViewCell(Actions actions);

    // Keeps no reference to the converter, so it has to be called again after each change.
    void show(const GuideCurrencyConverter &converter);
    void setLastUpdated(const QString &text) { lastUpdatedLabel_->setText(text); }

private:
    struct Box
    {
        std::shared_ptr<UIButton> currency;
        std::shared_ptr<UITextField> amount;
    };

    // Besides returning the view, enters its button and field in boxes_.
    std::shared_ptr<UIView> makeBox(Side side, const std::shared_ptr<UIView> &doneBar);
    std::shared_ptr<UIView> makeDoneBar();
    void textFieldDidBeginEditing(UITextField &field) override;
    void textFieldDidEndEditing(UITextField &field) override;
    bool textFieldShouldReturn(UITextField &field) override;

    const Actions actions_;
    const std::shared_ptr<UILabel> lastUpdatedLabel_;
    // Side::From and Side::To are the indexes, so their values must stay within 0 and 1.
    Box boxes_[2]; // by side
    // The pending second selection of the amount after a tap; ended by the first change to the
    // text.
    Subscription selectionDelay_;
};
