/*
 * Keeps one text detail and its cell for the object's whole life. Forgetting the user reloads the
 * text from the reservation.
 */
#pragma once

#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

// The booker's special requests.
class RZCommentsDataSource : public RZEditableDetailsDataSource
{
public:
    explicit RZCommentsDataSource(std::shared_ptr<Resvana> stay);

    void loadContent() override;
    void forgetUser() override { loadContent(); }

private:
    std::vector<ChainedField> chainedFields() const override { return {{commentsDetail_, {0, 0}}}; }

    const Detail commentsDetail_;
    const std::shared_ptr<DoubleDetailCell> cell_ = std::make_shared<DoubleDetailCell>();
    // Declared last and so destroyed first, before the detail and cell that the handlers use.
    Subscription textChanges_, addonChanges_;
};
