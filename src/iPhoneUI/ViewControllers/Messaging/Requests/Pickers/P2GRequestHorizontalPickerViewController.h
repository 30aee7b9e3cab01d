#pragma once

#include "Platform/Views/UIViewController.h"

// Asks with one button for each option, side by side. More than two scroll. Shown only in the catalogue.
class P2GRequestHorizontalPickerViewController : public UIViewController
{
public:
    P2GRequestHorizontalPickerViewController(const QString &headerTitle, const QString &stepText,
                                             const QStringList &optionsList);

    void setCancelHandler(std::function<void()> cancel) { cancel_ = std::move(cancel); }
    void setPickHandler(std::function<void(int index)> pick) { pick_ = std::move(pick); }

    void viewDidLoad() override;

private:
    const QString headerTitle_, stepText_;
    const QStringList optionsList_;
    std::function<void()> cancel_;
    std::function<void(int)> pick_;
};
