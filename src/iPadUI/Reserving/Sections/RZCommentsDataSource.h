#pragma once

#include "Core/Rooms/Recommendations/ExtraBedsRequest.h"
#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

// The booker's special requests.
class RZCommentsDataSource : public RZEditableDetailsDataSource
{
public:
    explicit RZCommentsDataSource(std::shared_ptr<Resvana> stay);

    void forgetUser() override;
    void save() override { resvana()->guestDetails.comments = commentsDetail_->text(); }

private:
    std::vector<ChainedField> chainedFields() const override { return {{commentsDetail_, {0, 0}}}; }

    void showText(const QString &text);

    const Detail commentsDetail_;
    const std::shared_ptr<DoubleDetailCell> cell_ = std::make_shared<DoubleDetailCell>();
    ExtraBedsRequest extraBedsRequest_;
    Subscription addonChanges_;
};
