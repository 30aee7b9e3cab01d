/*
 * Shows a text field for special requests above a fixed note about the language. Text moves both
 * ways: typing stores it in guestDetails.comments, while a change of the active add-ons makes
 * loadContent() fill the field from specialRequest().
 */
#include "iPadUI/Reserving/Sections/RZCommentsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "iPadUI/Reserving/Editable/FormRows.h"

RZCommentsDataSource::RZCommentsDataSource(std::shared_ptr<Resvana> stay)
    : RZEditableDetailsDataSource(std::move(stay)),
      commentsDetail_(makeDetail({.fieldName = "ios_bp_special_request_header"_tag.text(),
                                  .type = ResvanaDetailType::Text,
                                  .isOptional = true}))
{
    cell_->setDelegate(this);
    cell_->setDetailLeft(commentsDetail_);
    setSections({{rowWithCell(cell_, DoubleDetailCell::preferredHeight),
                  textRow(translatedStringForTag("comments_english_or_hotel_language"))}});
    // Comes after setDetailLeft(), because it asks the cell for the control that belongs to
    // commentsDetail_.
    textChanges_ = NotificationCenter::observe(
        UITextFieldTextDidChangeNotification, &cell_->controlFor(commentsDetail_),
        [this](const auto &) { resvana()->guestDetails.comments = commentsDetail_->text(); });
    addonChanges_ = NotificationCenter::observe(RZResvanaActiveAddonsDidChangeNotification, resvana().get(),
                                                [this](const auto &) { loadContent(); });
}

void RZCommentsDataSource::loadContent()
{
    commentsDetail_->setText(specialRequest(*resvana()));
    cell_->setDetailLeft(commentsDetail_);
}
