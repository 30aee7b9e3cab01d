/*
 * Builds a banner whose single label fills the whole view; no text is set here, so the owner
 * writes it through contentLabel().
 */
#include "UI/PropertyPage/Titles/BlueNotificationView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

BlueNotificationView::BlueNotificationView(const QRectF &frame)
    : UIView(frame), contentLabel_(styledLabel(resvanaSubtitle(), Qt::white))
{
    setBackgroundColor(resvanaBrightBlueColor01());
    contentLabel_->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*this, contentLabel_);
}
