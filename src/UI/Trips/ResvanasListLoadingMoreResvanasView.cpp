/*
 * Shows a spinner in a view 44 high, which starts hidden and changes its visibility and animation
 * together.
 */
#include "UI/Trips/ResvanasListLoadingMoreResvanasView.h"

#include "Platform/Controls/UIActivityIndicatorView.h"

ResvanasListLoadingMoreResvanasView::ResvanasListLoadingMoreResvanasView()
    : UIView({0, 0, 0, 44}),
      activityIndicatorView_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray))
{
    addSubview(activityIndicatorView_);
    setLoading(false);
}

void ResvanasListLoadingMoreResvanasView::setLoading(bool isLoading)
{
    setHidden(!isLoading);
    isLoading ? activityIndicatorView_->startAnimating() : activityIndicatorView_->stopAnimating();
}

void ResvanasListLoadingMoreResvanasView::layoutSubviews()
{
    // The view starts with no width, so the spinner is centred at layout, once the bounds are
    // known.
    activityIndicatorView_->setCenter(bounds().center());
}
