/* Stands before the system's file functions and refuses some of them. Refusals.cs builds it and tells it which. */
#define _GNU_SOURCE
#undef _FORTIFY_SOURCE
#include <dlfcn.h>
#include <errno.h>
#include <fcntl.h>
#include <stdarg.h>
#include <stdio.h>
#include <string.h>
#include <sys/stat.h>
#include <unistd.h>

static char folder[4096];
static long first, last, calls;
static int answer;
static char is_ours[65536]; /* by the number of an open file */

/* From the first to the last call that concerns the folder, each gets this answer. */
void refuse(const char *path, long from, long to, int error) {
    snprintf(folder, sizeof folder, "%s", path);
    first = from, last = to, answer = error, calls = 0;
}

/* How many there were since. */
long count_calls(void) { return calls; }

static int lies_inside(const char *path) { return folder[0] && path && strncmp(path, folder, strlen(folder)) == 0; }

static int concerns(int file) { return file >= 0 && file < (int)sizeof is_ours && is_ours[file]; }

/* Such a disk still lets files be read and removed. */
static int is_full(void) { return answer == ENOSPC; }

static int refuses(int concerns_us) {
    if (!concerns_us)
        return 0;
    long call = __sync_add_and_fetch(&calls, 1);
    if (call < first || call > last)
        return 0;
    errno = answer;
    return 1;
}

#define REAL(name) ((__typeof__(&name))dlsym(RTLD_NEXT, #name))

#define OPEN(name)                                                                                                              \
    int name(const char *path, int flags, ...) {                                                                                \
        va_list rest;                                                                                                           \
        va_start(rest, flags);                                                                                                  \
        mode_t mode = va_arg(rest, mode_t);                                                                                     \
        va_end(rest);                                                                                                           \
        int ours = lies_inside(path), file;                                                                                     \
        if (refuses(ours && (!is_full() || (flags & (O_CREAT | O_TRUNC)))))                                                     \
            return -1;                                                                                                          \
        if ((file = REAL(name)(path, flags, mode)) >= 0 && file < (int)sizeof is_ours)                                          \
            is_ours[file] = ours;                                                                                               \
        return file;                                                                                                            \
    }

/* Its number may soon stand for something else. */
int close(int file) {
    if (concerns(file))
        is_ours[file] = 0;
    return REAL(close)(file);
}

#define BY_PATH(name, path, parameters, arguments)                                                                              \
    int name parameters { return refuses(lies_inside(path)) ? -1 : REAL(name) arguments; }

#define BY_FILE(type, name, file, parameters, arguments)                                                                        \
    type name parameters { return refuses(concerns(file)) ? -1 : REAL(name) arguments; }

OPEN(open)
OPEN(open64)
BY_PATH(mkdir, path, (const char *path, mode_t mode), (path, mode))
int unlink(const char *path) { return refuses(lies_inside(path) && !is_full()) ? -1 : REAL(unlink)(path); }
BY_PATH(rename, to, (const char *from, const char *to), (from, to))
BY_FILE(ssize_t, write, file, (int file, const void *bytes, size_t length), (file, bytes, length))
BY_FILE(ssize_t, pwrite, file, (int file, const void *bytes, size_t length, off_t place), (file, bytes, length, place))
BY_FILE(ssize_t, pwrite64, file, (int file, const void *bytes, size_t length, off64_t place), (file, bytes, length, place))
BY_FILE(ssize_t, copy_file_range, to, (int from, off64_t *start, int to, off64_t *place, size_t length, unsigned flags),
        (from, start, to, place, length, flags))
BY_FILE(int, ftruncate, file, (int file, off_t length), (file, length))
BY_FILE(int, ftruncate64, file, (int file, off64_t length), (file, length))
BY_FILE(int, fsync, file, (int file), (file))
BY_FILE(int, fdatasync, file, (int file), (file))
