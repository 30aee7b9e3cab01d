#pragma once

#include "Platform/Views/UIView.h"

class UIActivityIndicatorView;
class UIButton;

// The header of the recent destinations, with a button that clears them.
class RZSDCRecentsTitleView : public UIView
{
public:
    explicit RZSDCRecentsTitleView(std::function<void()> clear);

    // Shows a spinner in place of the button.
    void setBusy(bool busy);

private:
    const std::shared_ptr<UIButton> clearButton_;
    const std::shared_ptr<UIActivityIndicatorView> activityIndicator_;
};
