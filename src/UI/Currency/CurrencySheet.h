#pragma once

#include "UI/Currency/SectionedCurrencyPicker.h"

class RZModalActionViewPresenter;

// The currency picker in a sheet at the bottom of a view. Keep it as a member: the sheet closes with it.
class CurrencySheet
{
public:
    // `didClose` is called each time the sheet closes, before the currency changes.
    explicit CurrencySheet(Weak<CurrencyPickerDelegate> delegate = {}, std::function<void()> didClose = {})
        : delegate_(std::move(delegate)), didClose_(std::move(didClose))
    {
    }

    void showIn(UIView &view);
    bool isShown() const;

private:
    Weak<CurrencyPickerDelegate> delegate_;
    std::function<void()> didClose_;
    std::shared_ptr<RZModalActionViewPresenter> presenter_;
};
