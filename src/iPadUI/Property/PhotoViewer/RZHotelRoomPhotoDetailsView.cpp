/*
 * Stacks a room's name, a free cancellation line and an urgency message in a centred column. The
 * cancellation text is set once in the constructor, so setRoom() only shows or hides that line,
 * while the other two depend on the room's own texts.
 */
#include "iPadUI/Property/PhotoViewer/RZHotelRoomPhotoDetailsView.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZHotelRoomPhotoDetailsView::RZHotelRoomPhotoDetailsView()
    : nameLabel_(styledLabel(resvanaTitleBold(), Qt::white)),
      detailsLabel_(styledLabel(resvanaSubtitle(), resvanaGreenColor03())),
      urgencyLabel_(styledLabel(resvanaSubtitle(), resvanaRedColor03()))
{
    showTranslation(*detailsLabel_, "free_cancellation");
    addFillingSubview(*this, columnOf({nameLabel_, detailsLabel_, urgencyLabel_}, 2, UIStackViewAlignment::Center),
                      {10, 20, 6, 20});
    // Touches go past the caption to whatever lies beneath it.
    setUserInteractionEnabled(false);
    setHidden(true);
}

void RZHotelRoomPhotoDetailsView::setRoom(const RZRoomBlock *room)
{
    setHidden(!room);
    // The old texts may stay, because the whole view is hidden by now.
    if (!room)
        return;
    nameLabel_->setText(room->name);
    detailsLabel_->setHidden(!room->refundable);
    showOrHide(*urgencyLabel_, room->roomHasUrgency() ? room->roomUrgencyMessage() : QString());
}
