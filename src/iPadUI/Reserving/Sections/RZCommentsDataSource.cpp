#include "iPadUI/Reserving/Sections/RZCommentsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "iPadUI/Reserving/Editable/FormRows.h"

RZCommentsDataSource::RZCommentsDataSource(std::shared_ptr<Resvana> stay)
    : RZEditableDetailsDataSource(std::move(stay)),
      commentsDetail_(makeDetail({.fieldName = "ios_bp_special_request_header"_tag.text(),
                                  .type = ResvanaDetailType::Text,
                                  .isOptional = true})),
      extraBedsRequest_(*resvana())
{
    commentsDetail_->setText(resvana()->guestDetails.comments);
    cell_->setDelegate(this);
    cell_->setDetailLeft(commentsDetail_);
    setSections({{rowWithCell(cell_, DoubleDetailCell::preferredHeight),
                  textRow(translatedStringForTag("comments_english_or_hotel_language"))}});
    addonChanges_ =
        NotificationCenter::observe(RZResvanaActiveAddonsDidChangeNotification, resvana().get(), [this](const auto &) {
            showText(extraBedsRequest_.updated(*resvana(), commentsDetail_->text()));
        });
}

void RZCommentsDataSource::forgetUser()
{
    showText(extraBedsRequest_.restored(*resvana()));
}

void RZCommentsDataSource::showText(const QString &text)
{
    commentsDetail_->setText(text);
    cell_->setDetailLeft(commentsDetail_);
}
