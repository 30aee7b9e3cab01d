#pragma once

#include "Kernio/RZKOrder.h"
#include "Kernio/RZKURLDepartment.h"

class RZKRequisition;

// Sends requests to the services and delivers their responses.
class RZKPostOffice
{
public:
    // Returns an error for an invalid response.
    using ResponseValidator = std::function<Error(const RZKParcel &)>;
    // Whether a server method only reads. The transport may resend only those after a dropped connection.
    using ReadOnlyTest = bool (*)(const QString &method);
    using Completion = std::function<void(const RZKParcel &, const Error &)>;

    RZKPostOffice(std::shared_ptr<const RZKURLDepartment> department, ResponseValidator validator,
                  ReadOnlyTest isReadOnly = nullptr);

    // The requisition may be changed or destroyed once this returns.
    RequestHandle sendOrder(const RZKRequisition &requisition, DispatchQueue queue, Completion completion) const;
    RequestHandle sendOrderWithParser(const RZKRequisition &requisition, DispatchQueue queue,
                                      RZKOrder::ResponseParser parser) const;
    void cancelOrder(RequestHandle &order) const { order.cancel(); }

    // Removes characters that reverse the text after them, up to a price or a date that isn't the sender's. For content
    // that arrives in another way; responses are already without them.
    static QVariant withoutDirectionOverrides(const QVariant &content);

    static inline const QString errorDomain = QStringLiteral("RZKPostOfficeError");
    enum ErrorCode { UnwritableArguments = 1 };

private:
    std::shared_ptr<const RZKURLDepartment> department_;
    ResponseValidator validator_;
    ReadOnlyTest isReadOnly_;
};
