/*
 * Shows a currency picker in a modal sheet and applies the choice only if the sheet is closed with
 * its button. Each call of showIn() builds a new picker and a new presenter.
 */
#include "UI/Currency/CurrencySheet.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"

void CurrencySheet::showIn(UIView &view)
{
    const auto picker = std::make_shared<SectionedCurrencyPicker>();
    picker->setViewDelegate(delegate_);
    // The closure owns the picker and a copy of the callback, so it doesn't refer to the
    // CurrencySheet.
    presenter_ =
        std::make_shared<RZModalActionViewPresenter>([picker, didClose = didClose_](RZModalActionViewPresenter &sheet) {
            if (didClose)
                didClose();
            if (sheet.dismissedByButton())
                picker->setCurrency();
        });
    presenter_->setActionView(picker);
    presenter_->setTitle(translatedStringForTag("set_currency"), false);
    presenter_->setDismissButtonTitle(translatedStringForTag("use_this_currency"));
    presenter_->showModalToView(view);
}

bool CurrencySheet::isShown() const
{
    return presenter_ && presenter_->isBeingPresented();
}
