#pragma once

#include "Platform/Views/UIView.h"

enum class SmokingPreference;
class HotelPolicy;

// A line in the details of a room: an icon, a title and a text, each optional.
class ResvanaConfirmationRoomPolicyView : public UIView
{
public:
    static std::shared_ptr<UIView> guestView(const QString &guestName);
    static std::shared_ptr<UIView> textView(const HotelPolicy &policy);
    static std::shared_ptr<UIView> smokingView(SmokingPreference preference);
    static std::shared_ptr<UIView> titleView(const QString &glyph, const QString &title);

    // Lines with a title are shaded and have space above them; the others are indented.
    ResvanaConfirmationRoomPolicyView(const QString &glyph, const QString &title, QString text);

    void layoutSubviews() override;

private:
    std::shared_ptr<NSLayoutConstraint> indent_; // null for lines with a title
};
