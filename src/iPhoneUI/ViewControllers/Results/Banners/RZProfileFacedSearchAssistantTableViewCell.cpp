/*
 * Adds a picture to the suggestion card of the base class. The constructor passes its own
 * component name to the protected base constructor and then calls load(), which needs the
 * subclass's members and fields(). makeLayout creates the avatar view and hands it to makeCard,
 * which places it before the header.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZProfileFacedSearchAssistantTableViewCell.h"

#include "UI/Images/RZProfileFaceWithMatchView.h"

const SSVShippedLayout
    RZProfileFacedSearchAssistantTableViewCell::shippedLayout("RZProfileFacedSearchAssistantTableViewCell",
                                                              &RZProfileFacedSearchAssistantTableViewCell::makeLayout);

RZProfileFacedSearchAssistantTableViewCell::RZProfileFacedSearchAssistantTableViewCell(UITableViewCellStyle style,
                                                                                       const QString &reuseIdentifier)
    : RZSearchAssistantTableViewCell("RZProfileFacedSearchAssistantTableViewCell", style, reuseIdentifier)
{
    // Must come first: the avatar pointer is null until loading has filled it, and the next line
    // dereferences it.
    load();
    profileFaceWithMatchView_->setHideMatchIndicator(true);
}

const Fields &RZProfileFacedSearchAssistantTableViewCell::fields() const
{
    // Extends the base table, so the inherited labels and buttons are still bound along with the
    // avatar.
    static const Fields table = RZSearchAssistantTableViewCell::fields().with({
        field("profileFaceWithMatchView", &RZProfileFacedSearchAssistantTableViewCell::profileFaceWithMatchView_)
            .required(),
    });
    return table;
}

std::shared_ptr<UIView> RZProfileFacedSearchAssistantTableViewCell::makeLayout()
{
    constexpr double size = 40;
    profileFaceWithMatchView_ = std::make_shared<RZProfileFaceWithMatchView>();
    activate({profileFaceWithMatchView_->width() == size, profileFaceWithMatchView_->height() == size});
    return makeCard(profileFaceWithMatchView_);
}

void RZProfileFacedSearchAssistantTableViewCell::setAvatarURL(const QString &url)
{
    profileFaceWithMatchView_->setAvatarURL(url);
}
