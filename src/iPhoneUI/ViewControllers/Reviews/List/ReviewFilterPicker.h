#pragma once

#include "Core/Reviews/List/ReviewerFilter.h"
#include "Platform/Views/UIView.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"

// The sheet in which the user picks a kind of traveller.
class ReviewFilterPicker
{
public:
    using Picked = std::function<void(const ReviewerFilter &)>;

    // `picked` runs however the sheet is closed.
    void show(UIView &container, const ReviewerFilter &current, Picked picked);
    void dismiss(bool animated);
    bool isShown() const { return isShown_; }

private:
    std::shared_ptr<RZModalActionViewPresenter> pickerSheet_;
    bool isShown_ = false;
};
