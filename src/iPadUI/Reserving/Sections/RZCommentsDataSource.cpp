#include "iPadUI/Reserving/Sections/RZCommentsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPadUI/Reserving/Editable/FormRows.h"

RZCommentsDataSource::RZCommentsDataSource(std::shared_ptr<Resvana> stay)
    : RZEditableDetailsDataSource(std::move(stay)),
      commentsDetail_(makeDetail({.fieldName = "ios_bp_special_request_header"_tag.text(),
                                  .type = ResvanaDetailType::Text,
                                  .isOptional = true}))
{
    commentsDetail_->setText(resvana()->guestDetails.comments);
    cell_->setDelegate(this);
    cell_->setDetailLeft(commentsDetail_);
    setSections({{rowWithCell(cell_, DoubleDetailCell::preferredHeight),
                  textRow(translatedStringForTag("comments_english_or_hotel_language"))}});
}

void RZCommentsDataSource::forgetUser()
{
    commentsDetail_->setText({});
    cell_->setDetailLeft(commentsDetail_);
}
