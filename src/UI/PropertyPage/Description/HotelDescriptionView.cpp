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

static constexpr double maxCollapsedHeight = 171, margin = 10;

HotelDescriptionView::HotelDescriptionView(const QRectF &frame)
    : UIView(frame), label_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      readFullDescription_(std::make_shared<InfoTextButtonView>())
{
    showTranslation(*readFullDescription_->readLabel(), "read_full_description");
    addFillingSubview(*this, columnOf({label_, readFullDescription_}, 8), {0, margin, 0, margin});
    activate({label_->height() <= maxCollapsedHeight});

    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (tapped_ && !isWholeTextShown())
            tapped_();
    }));
}

void HotelDescriptionView::setHotel(const Hotel &hotel)
{
    label_->setText(hotel.info);
}

bool HotelDescriptionView::isWholeTextShown() const
{
    // The label gets its new width only after this view's layout.
    return label_->sizeThatFits({bounds().width() - 2 * margin, 0}).height() <= maxCollapsedHeight;
}

void HotelDescriptionView::layoutSubviews()
{
    UIView::layoutSubviews();
    // The link keeps its place, because the height was measured before the width was known.
    const bool isNeeded = !isWholeTextShown();
    readFullDescription_->setAlpha(isNeeded ? 1 : 0);
    readFullDescription_->setAccessibilityElementsHidden(!isNeeded);
}
