#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UIButton.h"

class UIActivityIndicatorView;
class UILabel;

// The root view of the screens about the user's reviews: a content that is covered while it loads, or by a card with a
// message if there is nothing to show.
class RZMyReviewsView : public UIView
{
public:
    explicit RZMyReviewsView(const std::shared_ptr<UIView> &contentView);

    void showContent();
    void showLoading();
    // Without a title there is no button.
    void showMessage(TranslationTag text, std::optional<TranslationTag> buttonTitle = {},
                     std::function<void()> buttonTapped = {});

private:
    void makePlaceholder();
    void cover(bool isLoading, bool hasMessage);

    const std::shared_ptr<UIView> contentView_;
    const std::shared_ptr<UIView> placeholderView_ = std::make_shared<UIView>();
    const std::shared_ptr<UILabel> placeholderTextLabel_;
    const std::shared_ptr<UIButton> placeholderButton_ = std::make_shared<UIButton>();
    const std::shared_ptr<UIActivityIndicatorView> activityIndicatorView_;
};
