#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;
class UITableView;
class URLImageView;

// A greeting, a picture and a message above three recommendations, which all fit on one screen.
class RZAttractionNotificationView : public UIView
{
public:
    // Without an icon it shows rain.
    RZAttractionNotificationView(const QString &title, const QString &message, const QUrl &icon);

    const std::shared_ptr<UITableView> &attractionTableView() const { return attractionTableView_; }
    const std::shared_ptr<UIButton> &actionButton() const { return actionButton_; }
    const std::shared_ptr<UIButton> &closeButton() const { return closeButton_; }

    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> titleLabel_, messageLabel_;
    const std::shared_ptr<URLImageView> titleImageView_;
    const std::shared_ptr<UITableView> attractionTableView_;
    const std::shared_ptr<UIButton> actionButton_, closeButton_;
};
