#include "iPhoneUI/ViewControllers/Results/Banners/RZProfileFacedSearchAssistantTableViewCell.h"

#include "UI/Images/RZProfileFaceWithMatchView.h"

RZProfileFacedSearchAssistantTableViewCell::RZProfileFacedSearchAssistantTableViewCell(UITableViewCellStyle style,
                                                                                       const QString &reuseIdentifier)
    : RZSearchAssistantTableViewCell(style, reuseIdentifier),
      profileFaceWithMatchView_(std::make_shared<RZProfileFaceWithMatchView>())
{
    constexpr double size = 40;
    profileFaceWithMatchView_->setHideMatchIndicator(true);
    activate({profileFaceWithMatchView_->width() == size, profileFaceWithMatchView_->height() == size});
    addPicture(profileFaceWithMatchView_);
}

void RZProfileFacedSearchAssistantTableViewCell::setAvatarURL(const QString &url)
{
    profileFaceWithMatchView_->setAvatarURL(url);
}
