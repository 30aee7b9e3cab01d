#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class Hotel;

// A property of a list with the user's note. Self-sizing; layouts read "hotel", "readOnly" and "note".
// Shown only in the catalogue.
class RZListHotelSSVCell : public SSVTableViewCell
{
public:
    explicit RZListHotelSSVCell(const QString &reuseIdentifier = {});

    void setHotel(const std::shared_ptr<const Hotel> &hotel);
    // Hides the button that edits the note.
    void setReadOnly(bool readOnly);
    void setNote(const QString &note);
    void setEditCallback(std::function<void()> callback) { editCallback_ = std::move(callback); }

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
    void noteButtonTouchUpInside();

    std::shared_ptr<const Hotel> hotel_;
    bool readOnly_ = false;
    QString note_;
    std::function<void()> editCallback_;
};
