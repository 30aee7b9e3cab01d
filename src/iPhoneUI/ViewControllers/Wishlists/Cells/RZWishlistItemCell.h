/*
 * Declares a wishlist row that is configured anew for each property it shows.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Hotel;
class RUIButton;
class RUISimplifiedHotelCardView;
class UILabel;

// A property of a wishlist above the user's note. Self-sizing.
class RZWishlistItemCell : public UITableViewCell
{
public:
    explicit RZWishlistItemCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                const QString &reuseIdentifier = {});

    void configureWithHotel(const Hotel &hotel, const QString &notes);
    // Replaces the former action instead of adding to it.
    void onAddOrEditNote(std::function<void()> action);
    void highlight(bool highlighted);

private:
    const std::shared_ptr<RUISimplifiedHotelCardView> header_;
    const std::shared_ptr<UILabel> notesLabel_;
    // Its title depends on whether the last configured note was empty.
    const std::shared_ptr<RUIButton> buttonAddEditNote_;
    // Holds all the other views, and changes colour in highlight.
    const std::shared_ptr<UIView> base_;
};
