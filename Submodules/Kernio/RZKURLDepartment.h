#pragma once

#include "Kernio/RZKAgent.h"
#include "Platform/URLLoading/URLSession.h"

class RZKSecurityConsultant;

// Performs the HTTP transfers for the services.
class RZKURLDepartment
{
public:
    // Called for each request, because service URLs can change.
    using Agents = std::function<std::vector<RZKAgent>()>;

    RZKURLDepartment(Agents agents, std::shared_ptr<const RZKSecurityConsultant> consultant, const QString &userAgent);

    QUrl address(RZKHost host, const QString &path) const;
    // Completes off the main thread.
    std::shared_ptr<URLSessionTask> send(URLRequest request, double priority,
                                         URLSessionTask::Completion completion) const;

private:
    Agents agents_;
    URLSession session_;
};
