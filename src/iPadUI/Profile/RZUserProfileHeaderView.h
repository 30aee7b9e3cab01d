#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIView.h"

class UIImageView;
class UILabel;

// The coloured header of the tablet's profile: picture, name and, for members, the loyalty badge.
class RZUserProfileHeaderView : public UIView
{
public:
    RZUserProfileHeaderView();

    void setUserName(const QString &name);
    void setLumaroDescription(const QString &text);
    void setProfileImage(const UIImage &image);
    bool lumaro() const { return lumaro_; }
    void setLumaro(bool lumaro);

private:
    const std::shared_ptr<UILabel> userName_, lumaroDescription_;
    const std::shared_ptr<UIImageView> profileImageView_, lumaroImageView_;
    bool lumaro_ = false;
};
