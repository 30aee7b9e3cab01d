#pragma once

#include "Kernio/RZKAgent.h"
#include "Platform/URLLoading/URLSession.h"

class RZKSecurityConsultant;

// Carries requests to the services and brings back what they answer.
class RZKURLDepartment
{
public:
    // Asked at each request: services may move.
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
