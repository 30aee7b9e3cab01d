#pragma once

#include <QString>

#include <memory>
#include <optional>
#include <variant>

class CreditCard;
class ResvanaDetailBase;

// A section of a form that checks its fields and can lead the user to one of them.
class RZFieldsValidating
{
public:
    // A stored card stands for its CVC.
    using Field = std::variant<std::shared_ptr<ResvanaDetailBase>, std::shared_ptr<const CreditCard>>;
    struct Failure
    {
        Field field;
        QString message;
    };

    virtual ~RZFieldsValidating() = default;

    // The first invalid field, if any.
    virtual std::optional<Failure> validateFields() = 0;
    // These start editing the field. They return false if it isn't this section's.
    virtual bool refineInputForField(const Field &field) = 0;
    virtual bool refineInputForFieldWithName(const QString &fieldName) = 0;
};
