/*
 * Builds one tab out of two buttons side by side: a wide one that carries the texts and selects
 * the tab, and a narrow one that closes it. Taps are reported to a weakly held delegate with the
 * tab itself as the argument, so the receiver can tell which one was meant. The tab doesn't change
 * its own state on a tap; the look changes when setSelected is called.
 */
#include "iPadUI/Tabs/RZHotelTabsItemView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/LayerEffects.h"

RZHotelTabsItemView::RZHotelTabsItemView(Weak<RZHotelTabsItemViewDelegate> delegate)
    : UIView(QRectF(0, 0, defaultWidth, defaultHeight + 1)), selectButton_(std::make_shared<UIButton>()),
      closeButton_(std::make_shared<UIButton>()), nameLabel_(styledLabel(resvanaBodySmallBold(), Qt::white)),
      cityLabel_(styledLabel(resvanaBodySmall(), Qt::white))
{
    roundCorners(*this, RectCornerTopLeft | RectCornerTopRight, {6, 6});
    // The labels are hidden from assistive technology because showHotel gives the select button
    // the name as its own label.
    nameLabel_->setIsAccessibilityElement(false);
    cityLabel_->setIsAccessibilityElement(false);
    const auto texts = columnOf({nameLabel_, cityLabel_});
    // Lets taps on the texts through to the button beneath them.
    texts->setUserInteractionEnabled(false);
    addFillingSubview(*selectButton_, texts, {4, 10, 5, 0});
    addFillingSubview(*this, rowOf({selectButton_, closeButton_}));
    activate({closeButton_->width() == 36});

    selectButton_->onTap([this, delegate] {
        if (delegate)
            delegate->tabSelected(*this);
    });
    closeButton_->onTap([this, delegate] {
        if (delegate)
            delegate->tabClosed(*this);
    });
    // Sets the first colours and the close icon, which nothing above has done.
    setSelected(false);
}

// The property may have been loaded in another language.
static QString cityName(const Hotel &hotel)
{
    // The cache may lack the city or hold it without a name. In both cases the name that came with
    // the property is used.
    const auto city = CitiesDB::instance().cityFromCache(hotel.city_id);
    return city && !city->string().isEmpty() ? city->string() : hotel.localizedCityName();
}

void RZHotelTabsItemView::showHotel(const Hotel &hotel)
{
    nameLabel_->setText(hotel.localizedName());
    cityLabel_->setText(cityName(hotel));
    // Reads the name back from the label, so the label's text has to be set before this.
    selectButton_->setAccessibilityLabel(nameLabel_->text());
    closeButton_->setAccessibilityLabel(translatedStringForTag("close_tab", nameLabel_->text()));
}

void RZHotelTabsItemView::setSelected(bool isSelected)
{
    const QColor textColor = isSelected ? resvanaNavyBlueColor() : QColor(Qt::white);
    setBackgroundColor(isSelected ? QColor(Qt::white) : resvanaNavyBlueColor02());
    nameLabel_->setTextColor(textColor);
    cityLabel_->setTextColor(textColor);
    // The colour is part of the image, so a new image is needed whenever the selection changes.
    closeButton_->setImage(iconImage("ricon-close", 14, textColor));
    selectButton_->setSelected(isSelected);
}
