/*
 * Builds a complete offer card once, in the constructor, from a room that it reads but does not
 * keep. Static helpers supply the photo and the facilities, and the shared offer views supply
 * price, occupancy and deal badges. A later change of the room or the selection therefore needs a
 * new cell.
 */
#include "UI/RoomInfo/Controls/RZHotelRoomCell.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/PropertyPage/PageLayout.h"
#include "UI/RoomInfo/Controls/RoomOfferViews.h"
#include "UI/Rooms/Labels/RZOccupancyWithChildrenView.h"

static std::shared_ptr<UIView> roomCardPhoto(const RZRoomBlock &room)
{
    const auto photo = std::make_shared<URLImageView>();
    photo->setFill(true);
    // The hidden flag doubles as the guard for front() below, which must not be called on an empty
    // list.
    photo->setHidden(room.picture60URLs.empty());
    if (!photo->isHidden()) {
        photo->setPhoto(std::make_shared<URLImage>(room.picture60URLs.front().URL));
        photo->loadImage();
    }
    activate({photo->width() == 60, photo->height() == 60});
    return photo;
}

static std::shared_ptr<UIView> roomCardFacilities(const RZRoomBlock &room)
{
    // Two columns of three lines: with 4 facilities the first label gets 3 and the second 1. A
    // seventh facility is left out, and mid() past the end yields an empty list, so short lists
    // need no check.
    constexpr int linesPerColumn = 3;
    const auto column = [&](int first) {
        return styledLabel(room.facilities.mid(first, linesPerColumn).join('\n'), resvanaBody(), resvanaNavyBlueColor(),
                           0);
    };
    const auto columns = rowOf({column(0), column(linesPerColumn)}, 8, UIStackViewAlignment::Top);
    // Equal widths keep the second column starting at the middle, even when one of the labels is
    // short or empty.
    columns->setDistribution(UIStackViewDistribution::FillEqually);
    return columns;
}

RZHotelRoomCell::RZHotelRoomCell(const QString &title, const RZRoomBlock &room, std::function<void()> bookButtonTapped)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    contentView()->setBackgroundColor(resvanaNavyBlueColor05());
    const auto bookNowButton = std::make_shared<RZCallToActionButton>();
    bookNowButton->setTitle(translatedStringForTag("book_now"));
    bookNowButton->onTap(std::move(bookButtonTapped));
    activate({bookNowButton->height() == 44});

    // Leading alignment keeps the badges at their own width instead of stretching them across the
    // card.
    const auto name = columnOf(
        {styledLabel(room.nameWithoutPolicies, resvanaHeader2(), resvanaNavyBlueColor(), 0), dealBadgesOf(room)}, 4,
        UIStackViewAlignment::Leading);
    const auto heading = rowOf({roomCardPhoto(room), name}, 10, UIStackViewAlignment::Top);
    const auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    card->layer()->setCornerRadius(4);
    addFillingSubview(*card,
                      columnOf({heading, priceAndOccupancyOf(room), roomCardFacilities(room), bookNowButton}, 10),
                      pageRowInsets);
    // The row insets apply twice: inside the white card around its content, and here between the
    // tinted cell and the title with its card.
    addFillingSubview(*contentView(),
                      columnOf({styledLabel(title, resvanaTitle(), resvanaNavyBlueColor(), 0), card}, 8),
                      pageRowInsets);
}
