#pragma once

#include "Platform/Views/UIView.h"

class UIActivityIndicatorView;

// A table footer that spins while more rows are downloaded.
class ResvanasListLoadingMoreResvanasView : public UIView
{
public:
    ResvanasListLoadingMoreResvanasView();

    // Shows or hides the view.
    void setLoading(bool isLoading);
    void layoutSubviews() override;

private:
    const std::shared_ptr<UIActivityIndicatorView> activityIndicatorView_;
};
