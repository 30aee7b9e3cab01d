#pragma once

#include "Platform/TextInput/Pickers/UIPickerViewDelegate.h"
#include "Platform/Views/UIViewController.h"

// What one step of a request asks.
struct P2GRequestPickerStep
{
    QString headerTitle;
    QString buttonTitle;
    QStringList optionsList;
    int selectedOptionIndex = 0;
    QString stepText; // above the header
    bool isStepTextBelow = false;
    QString extraInfoText;
};

// One step of a request, in place of the keyboard: a wheel with the options and a button to confirm.
class P2GRequestSinglePickerViewController : public UIViewController,
                                             public UIPickerViewDataSource,
                                             public UIPickerViewDelegate
{
public:
    explicit P2GRequestSinglePickerViewController(P2GRequestPickerStep step) : step_(std::move(step)) {}

    void setCancelHandler(std::function<void()> cancel) { cancel_ = std::move(cancel); }
    void setPickHandler(std::function<void(int index)> pick) { pick_ = std::move(pick); }

    void viewDidLoad() override;
    bool keyPressed(const QKeyEvent &event) override;

private:
    int numberOfComponentsInPickerView(UIPickerView &) override { return 1; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int) override { return int(step_.optionsList.size()); }
    QString pickerViewTitleForRow(UIPickerView &, int row, int) override { return step_.optionsList[row]; }

    const P2GRequestPickerStep step_;
    std::function<void()> cancel_;
    std::function<void(int)> pick_;
};
