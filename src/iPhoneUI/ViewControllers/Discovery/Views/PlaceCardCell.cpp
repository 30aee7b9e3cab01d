/*
 * Fills a cell with a photo and puts the name and subtitle over its lower edge. The layout is made
 * once, and show() replaces photo, texts and spoken label together.
 */
#include "iPhoneUI/ViewControllers/Discovery/Views/PlaceCardCell.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Localization/RightToLeftText.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlacePhotoView.h"

PlaceCardCell::PlaceCardCell()
    : photo_(std::make_shared<PlacePhotoView>(size)), name_(styledLabel(resvanaSubtitleMedium(), Qt::white, 2)),
      subtitle_(styledLabel(resvanaBodySmall(), Qt::white))
{
    constexpr double margin = 10;
    photo_->setRounding(8);
    addFillingSubview(*contentView(), photo_);
    const auto texts = columnOf({name_, subtitle_}, 1);
    addConstrainedSubviews(*contentView(), {texts});
    activate({
        texts->leading() == contentView()->leading() + margin,
        texts->trailing() == contentView()->trailing() - margin,
        texts->bottom() == contentView()->bottom() - margin,
    });
    // The cell is a single element for screen readers, so its own label has to carry both texts;
    // show() sets it.
    setIsAccessibilityElement(true);
    setAccessibilityTraits(TraitButton);
}

void PlaceCardCell::show(const PlaceCard &card)
{
    // A photo sent with the card wins over a lookup. The place must not be null, as it is needed
    // in either case.
    card.photo.isEmpty() ? photo_->showPhotoOf(*card.place) : photo_->showPhoto(card.photo);
    name_->setText(card.place->string());
    showOrHide(*subtitle_, card.subtitle);
    // Without a subtitle the separator is left out too, so the label doesn't end in one.
    setAccessibilityLabel(card.subtitle.isEmpty() ? card.place->string()
                                                  : card.place->string() + listSeparator() + card.subtitle);
}
