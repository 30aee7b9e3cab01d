#pragma once

#include <QString>

#include <memory>

class RZResvanaDataSource;
class ResvanaDetailBase;

// What an editable section asks of the form that contains it.
class RZEditableDetailsRootDataSource
{
public:
    virtual ~RZEditableDetailsRootDataSource() = default;

    virtual void editableDetailsDataSourceDidChangeResvanaDetail(RZResvanaDataSource &section,
                                                                 const std::shared_ptr<ResvanaDetailBase> &detail) = 0;
    // Searches the other sections too; null if there is no such field.
    virtual std::shared_ptr<ResvanaDetailBase>
    editableDetailsDataSourceResvanaDetailWithFieldName(RZResvanaDataSource &section, const QString &fieldName) = 0;
};
