#pragma once

#include "Kernio/RZKOrder.h"
#include "Kernio/RZKURLDepartment.h"

class RZKRequisition;

// Takes requests for the services and delivers what they answer.
class RZKPostOffice
{
public:
    // Says what is wrong with an answer that can't be used.
    using ResponseValidator = std::function<Error(const RZKParcel &)>;
    using Completion = std::function<void(const RZKParcel &, const Error &)>;

    RZKPostOffice(std::shared_ptr<const RZKURLDepartment> department, ResponseValidator inspect);

    // The requisition may go or change as soon as this returns.
    std::shared_ptr<RZKOrder> sendOrder(const RZKRequisition &requisition, DispatchQueue queue,
                                        Completion completion) const;
    std::shared_ptr<RZKOrder> sendOrderWithParser(const RZKRequisition &requisition, DispatchQueue queue,
                                                  RZKOrder::ResponseParser unpack) const;
    void cancelOrder(const std::shared_ptr<RZKOrder> &order) const { order->cancel(); }

    static inline const QString errorDomain = QStringLiteral("RZKPostOfficeError");
    enum ErrorCode { UnwritableArguments = 1 };

private:
    std::shared_ptr<const RZKURLDepartment> department_;
    ResponseValidator inspect_;
};
