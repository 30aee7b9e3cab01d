/*
 * Offers the options of a bed preference as buttons and adds the cancel button after them, so that
 * a button's index is also the option's index. Presenting stores two callbacks. When the sheet is
 * dismissed they are taken back, and the choice is either stored and reported by its title or
 * counted as a cancellation.
 */
#include "UI/BedConfigurations/RoomBedConfigurationsActionSheetPresenter.h"

#include "Core/Localization/TranslatedStrings.h"

void RoomBedConfigurationsActionSheetPresenter::presentActionSheet(UIView &sourceView, Completion completion,
                                                                   std::function<void()> cancelled)
{
    // Comes before the new callbacks are stored, so that a dismissal reported during this call
    // reaches the old ones.
    dismissActionSheetAnimated(false);
    completion_ = std::move(completion);
    cancelled_ = std::move(cancelled);
    actionSheet_ = std::make_shared<UIActionSheet>(QString(), this);
    for (const QString &option : preference_.options())
        actionSheet_->addButtonWithTitle(option);
    actionSheet_->setCancelButtonIndex(actionSheet_->addButtonWithTitle(translatedStringForTag("cancel")));
    actionSheet_->showInView(sourceView);
}

void RoomBedConfigurationsActionSheetPresenter::dismissActionSheetAnimated(bool animated)
{
    if (actionSheet_)
        actionSheet_->dismissWithClickedButtonIndex(actionSheet_->cancelButtonIndex(), animated);
}

void RoomBedConfigurationsActionSheetPresenter::actionSheetDidDismiss(UIActionSheet &sheet, int index)
{
    actionSheet_ = nullptr;
    // Both members are emptied before either callback runs, so a callback can present the next
    // sheet without its new callbacks being wiped here.
    const Completion completion = std::exchange(completion_, nullptr);
    const auto cancelled = std::exchange(cancelled_, nullptr);
    if (index < 0 || index == sheet.cancelButtonIndex()) {
        if (cancelled)
            cancelled();
        return;
    }
    preference_.selectOption(index);
    if (completion)
        completion(sheet.buttonTitleAtIndex(index));
}
