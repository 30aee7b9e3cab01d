#pragma once

#include "Core/Reserving/Form/ContactUser.h"
#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

// The booker's contact details. With an address, the personal fields fill the first column and the address the second.
class RZUserFieldsDataSource : public RZEditableDetailsDataSource
{
public:
    explicit RZUserFieldsDataSource(std::shared_ptr<Resvana> stay);

    void loadContent() override;
    void forgetUser() override;
    std::optional<Failure> validateFields() override;
    void save() override;

private:
    std::vector<ChainedField> chainedFields() const override { return userFields_; }
    void didLeaveResvanaDetail(const Detail &detail, DoubleDetailCell &cell, bool goesBack) override;
    void takeDetails();
    void addField(const QString &name, ResvanaDetailType type);
    std::shared_ptr<DoubleDetailCell> makeCell(int row);
    QString textOf(const QString &fieldName) const;

    const bool addressRequired_;
    std::vector<ChainedField> userFields_;
    ContactUser contactUser_;
};
