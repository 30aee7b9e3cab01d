/*
 * Declares a form's footer and the delegate interface that hears of its taps. Whether the footer
 * is for adding is fixed at construction, and the delegate is set afterwards.
 */
#pragma once

#include "Platform/Views/UIView.h"

// The delegate's methods refer to the footer before its definition.
class RZUserProfileAddUpdateDeleteButtonsFooterView;
class UIButton;

class RZUserProfileAddUpdateDeleteButtonsFooterViewDelegate
{
public:
    virtual ~RZUserProfileAddUpdateDeleteButtonsFooterViewDelegate() = default;
    virtual void addButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &footer) = 0;
    virtual void updateButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &footer) = 0;
    virtual void deleteButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &footer) = 0;
};

// The buttons below a form: one that adds the item, or one that updates and one that deletes it.
class RZUserProfileAddUpdateDeleteButtonsFooterView : public UIView
{
public:
    // When adding, only add is used; otherwise only update and remove are.
    struct Titles
    {
        QString add, update, remove;
    };

    RZUserProfileAddUpdateDeleteButtonsFooterView(bool isAdding, const Titles &titles);
    void setDelegate(Weak<RZUserProfileAddUpdateDeleteButtonsFooterViewDelegate> delegate)
    {
        delegate_ = std::move(delegate);
    }

private:
    using Tapped = void (RZUserProfileAddUpdateDeleteButtonsFooterViewDelegate::*)(
        RZUserProfileAddUpdateDeleteButtonsFooterView &);
    std::shared_ptr<UIButton> makeButton(const QString &title, const QColor &color, Tapped tapped);

    // Weak, so the footer doesn't keep its delegate alive; taps after the delegate is gone do
    // nothing.
    Weak<RZUserProfileAddUpdateDeleteButtonsFooterViewDelegate> delegate_;
};
