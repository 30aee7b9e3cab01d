#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RUIButton;
class URLImageView;

// The Facebook user to whom the account is linked, with a button that removes the link.
class ProfileCell_FacebookConnected : public UITableViewCell
{
public:
    explicit ProfileCell_FacebookConnected(const QString &reuseIdentifier = "ProfileCell_FacebookConnected");

    // The name is empty until Facebook has sent it.
    void showFBUserId(const QString &userID, const QString &name);
    void setCommandDisconnect(std::function<void()> command);
    double heightForTableWidth(double width);

    void prepareForReuse() override;

private:
    const std::shared_ptr<URLImageView> imgFbAvatar_;
    const std::shared_ptr<UILabel> connectedLabel_, nameLabel_;
    const std::shared_ptr<RUIButton> btnDisconnect_;
};
