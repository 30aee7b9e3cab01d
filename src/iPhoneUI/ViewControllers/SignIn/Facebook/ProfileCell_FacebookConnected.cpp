/*
 * Shows the linked Facebook user in one table row: picture, caption above the name, and a button.
 * The constructor builds the fixed parts, then showFBUserId fills in the person and starts loading
 * the picture, while setCommandDisconnect supplies what a tap does. prepareForReuse drops the
 * picture and the command, so a recycled cell needs both calls again.
 */
#include "iPhoneUI/ViewControllers/SignIn/Facebook/ProfileCell_FacebookConnected.h"

#include "Core/Images/FacebookPicture.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

static constexpr double facebookAvatarSide = 32;

ProfileCell_FacebookConnected::ProfileCell_FacebookConnected(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier), imgFbAvatar_(std::make_shared<URLImageView>()),
      connectedLabel_(styledLabel(resvanaHeader2(), resvanaBrightBlueColor(), 2)),
      nameLabel_(styledLabel(resvanaSystemFourteen(), facebookLogoColor(), 0)),
      btnDisconnect_(std::make_shared<RUIButton>(RUIButtonStyleSmallOutlined))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setIsAccessibilityElement(false);
    btnDisconnect_->setTintColor(resvanaBrightBlueColor());
    showTranslation(*btnDisconnect_, "fb_disconnect");
    activate({
        imgFbAvatar_->width() == facebookAvatarSide,
        imgFbAvatar_->height() == facebookAvatarSide,
        btnDisconnect_->width() == 106,
    });
    addFillingSubview(
        *contentView(),
        rowOf({imgFbAvatar_, columnOf({connectedLabel_, nameLabel_}), btnDisconnect_}, 8, UIStackViewAlignment::Center),
        {10, 16, 10, 16});
}

void ProfileCell_FacebookConnected::showFBUserId(const QString &userID, const QString &name)
{
    showTranslation(*connectedLabel_, "fb_connected");
    showOrHide(*nameLabel_, name);
    imgFbAvatar_->setPhoto(
        std::make_shared<URLImage>(facebookPictureURL(userID, {facebookAvatarSide, facebookAvatarSide})));
    imgFbAvatar_->loadImage();
}

void ProfileCell_FacebookConnected::setCommandDisconnect(std::function<void()> command)
{
    // An empty command leaves the button without an action, which is how prepareForReuse detaches
    // the command of the previous row.
    btnDisconnect_->removeActions(TouchUpInside);
    if (command)
        btnDisconnect_->onTap(std::move(command));
}

double ProfileCell_FacebookConnected::heightForTableWidth(double width)
{
    // The height depends on the texts now in the labels, so call showFBUserId before measuring;
    // the caption too is set there.
    return systemLayoutSizeFitting({width, 0}).height();
}

void ProfileCell_FacebookConnected::prepareForReuse()
{
    UITableViewCell::prepareForReuse();
    // The labels keep the previous person's texts until the next showFBUserId.
    imgFbAvatar_->unsetImage();
    setCommandDisconnect({});
}
