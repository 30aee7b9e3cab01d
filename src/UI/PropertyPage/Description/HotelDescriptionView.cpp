/*
 * Stacks the description above its link and limits how tall the text may grow. The whole view
 * reacts to a tap, not just the link.
 */
#include "UI/PropertyPage/Description/HotelDescriptionView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/Properties/InfoTextButtonView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

HotelDescriptionView::HotelDescriptionView(const QRectF &frame)
    : UIView(frame), label_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0))
{
    constexpr double maxCollapsedHeight = 171, margin = 10;
    const auto readFullDescription = std::make_shared<InfoTextButtonView>();
    showTranslation(*readFullDescription->readLabel(), "read_full_description");
    addFillingSubview(*this, columnOf({label_, readFullDescription}, 8), {0, margin, 0, margin});
    // The label has no limit on lines, so this height alone cuts a long text. A shorter text takes
    // only the height it needs.
    activate({label_->height() <= maxCollapsedHeight});

    // The action is looked up at the tap, so onTap can be called at any time after construction,
    // or not at all.
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (tapped_)
            tapped_();
    }));
}

void HotelDescriptionView::setHotel(const Hotel &hotel)
{
    label_->setText(hotel.info);
}
