#pragma once

#include "Platform/Views/UIView.h"

class Hotel;

// The photos above the property's name, rating, price and one line of information. Sized by its constraints.
class QuickViewCardView : public UIView
{
public:
    QuickViewCardView(const Hotel &hotel, int numberOfNights, const std::shared_ptr<UIView> &galleryView);
};
