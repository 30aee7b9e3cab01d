#pragma once

#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchAssistantTableViewCell.h"

class RZProfileFaceWithMatchView;

// The same with the user's picture, for what is proposed because of their preferences.
class RZProfileFacedSearchAssistantTableViewCell : public RZSearchAssistantTableViewCell
{
public:
    explicit RZProfileFacedSearchAssistantTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                                        const QString &reuseIdentifier = {});

    // Null for users without a picture.
    void setAvatarURL(const QString &url);

private:
    const std::shared_ptr<RZProfileFaceWithMatchView> profileFaceWithMatchView_;
};
