#pragma once

#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

// The booker's contact details. With an address, the personal fields fill the first column and the address the second.
class RZUserFieldsDataSource : public RZEditableDetailsDataSource
{
public:
    explicit RZUserFieldsDataSource(std::shared_ptr<Resvana> stay);

    // Each field takes its starting value again.
    void loadContent() override;
    std::optional<Failure> validateFields() override;
    void save() override;

private:
    std::vector<ChainedField> chainedFields() const override { return userFields_; }
    void didLeaveResvanaDetail(const Detail &detail, DoubleDetailCell &cell, bool goesBack) override;
    void addField(const QString &name, ResvanaDetailType type);
    std::shared_ptr<DoubleDetailCell> makeCell(int row);
    QString textOf(const QString &fieldName) const;

    const bool addressRequired_;
    std::vector<ChainedField> userFields_;
};
