#pragma once

#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchAssistantTableViewCell.h"

class RZProfileFaceWithMatchView;

// A search assistant cell with the user's avatar, for suggestions based on their preferences.
class RZProfileFacedSearchAssistantTableViewCell : public RZSearchAssistantTableViewCell
{
public:
    explicit RZProfileFacedSearchAssistantTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                                        const QString &reuseIdentifier = {});
    const Fields &fields() const override;

    // Null for users without an avatar.
    void setAvatarURL(const QString &url);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();

    std::shared_ptr<RZProfileFaceWithMatchView> profileFaceWithMatchView_;
};
