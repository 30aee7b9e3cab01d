#pragma once

#include "UI/Currency/SectionedCurrencyPicker.h"

class RZModalActionViewPresenter;

// The currency picker in a sheet at the bottom of a view. Keep it as a member: the sheet closes with it.
class CurrencySheet
{
public:
    explicit CurrencySheet(Weak<CurrencyPickerDelegate> delegate = {}) : delegate_(std::move(delegate)) {}

    void showIn(UIView &view);
    bool isShown() const;

private:
    Weak<CurrencyPickerDelegate> delegate_;
    std::shared_ptr<RZModalActionViewPresenter> presenter_;
};
